using Tavo.Kit;

namespace TeenPattie;

/// <summary>Strews chips round its node, for a look at their faces. No scene holds it.</summary>
public sealed class TestCoinSystem : Component
{
    const int Count = 20;

    public Func<Picture> coinTemplate = () => new Picture();
    public IReadOnlyList<Sprite> coins = [.. Pieces.ChipValues.Select((_, face) => Pieces.Chip(face))];

    protected override void OnStarted()
    {
        for (var made = 0; made < Count; made++)
        {
            var (coin, face) = (Node.Add(coinTemplate()), Chance.Range(0, coins.Count));
            coin.Sprite = coins[face];
            coin.AnchoredPosition = Screen.UnitsPerWorld * new Vector2(Chance.Range(-2.98f, 2.98f), Chance.Range(-.15f, .3f));
            coin.Scale = new(.6f + .05f * Math.Min(face, 4));
        }
    }
}

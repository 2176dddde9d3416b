using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>Marigolds and a spray of stars round the face of a seat that is paid. It starts hidden.</summary>
public sealed class WinnerHalo : Node
{
    const float StarsPerSecond = 22;

    readonly ParticleEmitter stars = new(Signs.GoldStar) { Speed = (130, 210), ParticleSize = (16, 28), Spin = (-200, 200) };
    readonly Wreath wreath;

    /// <summary>Hangs itself on the seat's picture, with the stars behind it.</summary>
    public WinnerHalo(AvatarUI seat)
    {
        var picture = seat.AvatarImage;
        wreath = Add(new Wreath(picture.Size.X / 2 - 3, flowers: 24) { Active = false });
        picture.Add(this);
        picture.Parent!.Add(stars).Position = picture.Position;
        stars.SendToBack();
    }

    public bool IsShown
    {
        get => wreath.Active;
        set
        {
            if (value && !IsShown)
                wreath.PopIn();
            wreath.Active = value;
            stars.Rate = value ? StarsPerSecond : 0;
        }
    }
}

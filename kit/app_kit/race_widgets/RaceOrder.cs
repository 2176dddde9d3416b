namespace TavoUI;

/// <summary>Whose turn it is among two to four seats, and in which order they have finished.</summary>
public sealed class RaceOrder<TSeat>
{
    readonly List<TSeat> playing = [], finished = [];
    bool moverHasFinished;

    /// <summary>In turn order.</summary>
    public IReadOnlyList<TSeat> Playing => playing;

    public IReadOnlyList<TSeat> Finished => finished;

    /// <summary>Those who have finished, then the others in turn order.</summary>
    public IReadOnlyList<TSeat> Ranking => [.. finished, .. playing];

    public int CurrentIndex { get; private set; }

    public TSeat Current => playing[CurrentIndex];

    public void Add(TSeat seat) => playing.Add(seat);

    /// <summary>After a finish the seat that followed the finisher plays, whatever was rolled.</summary>
    public void Pass(bool playsAgain)
    {
        if (!playsAgain && !moverHasFinished)
            CurrentIndex = (CurrentIndex + 1) % playing.Count;
        moverHasFinished = false;
    }

    /// <summary>Takes the seat to move out of the race.</summary>
    public void FinishCurrent()
    {
        finished.Add(Current);
        playing.RemoveAt(CurrentIndex);
        moverHasFinished = true;
        if (CurrentIndex == playing.Count)
            CurrentIndex = 0;
    }
}

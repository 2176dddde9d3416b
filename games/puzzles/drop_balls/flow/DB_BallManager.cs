namespace DropBalls;

/// <summary>The pools of balls and what all balls share. They begin to bounce only once they have been poured in.</summary>
sealed class DB_BallManager : Singleton<DB_BallManager>
{
    public const int PoolSize = 60;

    const float PouringSeconds = 1, JoltInterval = .4f, JoltSpeed = 1.2f, WedgedSpeed = .3f;

    /// <summary>Below every pin: a ball that rests lower than this is wedged in the neck.</summary>
    const float NeckHeight = -.75f;

    public readonly List<DB_Ball> ColoredBalls = [], GreyBalls = [];

    public Ramp[] ColoredMat = [Ramp.Red, Ramp.Green, Ramp.Pink, Ramp.Blue, Ramp.Gold, Ramp.Purple, Ramp.Teal];
    public float BallBounciness = .8f, ColorizingWaitInterval = .14f, BallMaxSize = .196f, BallMinSize = .08f;

    DB_Ball[] all = [];

    public static DB_BallManager? instance => Instance;

    public void FillPools(Node3 parent, DB_GameManager game)
    {
        for (int index = 0; index < PoolSize; index++)
        {
            ColoredBalls.Add(parent.Add(new DB_Ball(Names.ColoredBall, this, game)));
            GreyBalls.Add(parent.Add(new DB_Ball(Names.GreyBall, this, game)));
        }
        all = [.. ColoredBalls, .. GreyBalls];
    }

    public float GetRandomScale() => Chance.Range(BallMinSize, BallMaxSize);

    /// <summary>The last colour is never drawn.</summary>
    public Ramp GetRandomColorMaterial() => ColoredMat[Chance.Range(0, ColoredMat.Length - 1)];

    protected override void OnStarted()
    {
        After(PouringSeconds, LetBounce);
        Every(JoltInterval, LoosenWedged);
    }

    void LetBounce()
    {
        foreach (var ball in all)
            ball.rigidBody.Bounce = BallBounciness;
    }

    /// <summary>Balls in one plane can close into an arch that would stand for ever.</summary>
    void LoosenWedged()
    {
        foreach (var ball in all)
        {
            if (ball is { IsLoose: true, Position.Y: < NeckHeight } && ball.rigidBody.Speed.Length() < WedgedSpeed)
                ball.rigidBody.Push(new Vector3(Chance.Range(-1f, 1f), Chance.Range(-1f, 1f), 0) * JoltSpeed * ball.rigidBody.Mass);
        }
    }
}

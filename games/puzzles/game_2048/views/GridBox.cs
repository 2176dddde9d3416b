namespace Two048;

/// <summary>The tile in one cell, or a copy of it that slides.</summary>
sealed class GridBox : Picture
{
    const float PopGrowth = .2f;

    /// <summary>Seconds for a pop.</summary>
    public float m_MinAnimLength = .5f;

    /// <summary>0 shows nothing.</summary>
    public int mCurrentValue
    {
        get;
        set => Sprite = (field = value) == 0 ? null : NumberArt.TileOf(value);
    }

    /// <summary>Swells and settles; in a cell that was empty its colour comes up meanwhile.</summary>
    public void PopTo(int value)
    {
        this.KillTweens();
        Opacity = mCurrentValue == 0 ? 0 : 1;
        mCurrentValue = value;
        this.FadeTo(1, m_MinAnimLength).SetEase(Ease.OutExpo);
        this.PunchScale(PopGrowth, m_MinAnimLength);
    }
}

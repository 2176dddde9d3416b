/*
 * Shows a dialog with a medal, a message and an Okay button, and showers confetti until the player
 * confirms. Show stores the caller's action, opens the panel and schedules the first shower;
 * ParticlePlay then keeps rescheduling itself. The button and the back key both lead to Confirm,
 * which runs the stored action, closes the panel and ends the showers.
 */
using Tavo.Kit;

namespace TavoLobbyV2;

/// <summary>Tells the player that something has been unlocked.</summary>
public sealed class CongratulationsMenu : Panel
{
    const float FirstShowerSeconds = 3, ShowerSeconds = 5, GlowTurnSeconds = 5;

    readonly Label m_MessageText = new("", TextStyle.OnCream(32, FontWeight.ExtraBold))
    {
        Box = new(40, 116, 500, 96),
        Wrap = true,
    };

    readonly Confetti particles = new();
    Action? OnOkayButtonClicked;

    public CongratulationsMenu() : base(PanelClip.Pop, "Congratulations")
    {
        Silent = true;
        Veil.Darkness = .82f;
        var medalPlace = Place.At(360, 500);
        Body.Add(new Glow(380) { Place = medalPlace });
        Body.Add(new Rays(380) { Place = medalPlace, DegreesPerSecond = 360 / GlowTurnSeconds });
        Body.Add(new Lettering("Congratulations!", Ramp.Purple, 70) { Place = Place.At(360, 300), DropsIn = true });
        Body.Add(new Paper
        {
            Box = new(70, 530, 580, 440),
            Children =
            [
                m_MessageText,
                new Label("Keep your favourite games in a row of their own.", TextStyle.SecondOnCream(21))
                {
                    Box = new(40, 226, 500, 40),
                },
                new Button("Okay", Ramp.Green) { Box = new(110, 296, 360, 92), OnClick = Confirm },
            ],
        });
        Body.Add(new Drawing(DrawMedal) { Size = new(232), Place = medalPlace, Cached = true });
        Add(particles);
    }

    public void Show(string message, Action action)
    {
        OnOkayButtonClicked = action;
        m_MessageText.Text = message;
        Open();
        Sounds.Win.Play();
        // Showers start 3, 8, 13 and so on seconds after opening, as each ParticlePlay books the
        // next one 5 seconds on.
        After(FirstShowerSeconds, ParticlePlay);
    }

    public void ParticlePlay()
    {
        Log.Info("ParticlePlay");
        particles.Play();
        After(ShowerSeconds, ParticlePlay);
    }

    protected override void OnCreated() => BackKey.Register(this, BackRank.Dialog, Confirm);

    static void DrawMedal(Painter painter, Rect area)
    {
        painter.Medal(area.Centre, area.Width / 2 - 4, Ramp.Gold);
        painter.Sign(Signs.Heart, area.Centre, 118, Ramp.Red.Deep, Ramp.Red.Base);
    }

    void Confirm()
    {
        // The stored action doubles as the sign that an answer is still due. It is cleared before
        // it runs, so a second tap or a back key while the panel closes does nothing.
        if (OnOkayButtonClicked is not { } action)
            return;
        OnOkayButtonClicked = null;
        action();
        Close();
        particles.Stop(clear: true);
        // Without this the pending call would start a new shower and book another after the panel
        // has closed.
        CancelCalls(ParticlePlay);
    }
}

/*
 * Checks how clips are made from recipe text and how voices play them. Clip() turns one recipe
 * line into a clip, and the playing tests watch the voices that Play() returns or that
 * SoundPlayer.Played reports.
 */
namespace Tavo.Tests.Sound;

public sealed class SoundTests : SceneTest
{
    /// <summary>
    /// Attack, hold and ring add up to one second.
    /// </summary>
    readonly SoundClip second = Clip("sine A4 attack=.1 hold=.8 ring=.1");

    [Fact]
    public void VoicesFollowRealTimeAndTheirPitch()
    {
        Clock.TimeScale = 0;
        Voice[] voices = [SoundPlayer.Play(second, pitch: 2), SoundPlayer.Play(second), SoundPlayer.Play(second, loop: true)];

        Driver.Wait(.6f);
        // At double pitch the clip lasts only 0.5 seconds, so it has ended by 0.6. The plain one
        // ends by 1.1 and the loop goes on.
        Assert.Equal([false, true, true], voices.Select(voice => voice.IsPlaying));
        Driver.Wait(.5f);
        Assert.Equal([false, false, true], voices.Select(voice => voice.IsPlaying));
    }

    [Fact]
    public void ALoopEndsWithItsNode()
    {
        var source = new SoundSource { Clip = second, Loop = true };
        var node = Driver.Show(new Node { Components = [source] });
        List<Voice> heard = [];
        SoundPlayer.Played += heard.Add;

        source.Play();
        source.Play();
        // Playing a source again stops its earlier voice.
        Assert.Equal([false, true], heard.Select(voice => voice.IsPlaying));
        node.Destroy();
        Driver.Frames();

        Assert.False(heard[1].IsPlaying);
    }

    [Fact]
    public void OnlyASourceThatIgnoresTheMuteIsHeardThroughIt()
    {
        List<Voice> heard = [];
        SoundPlayer.Played += heard.Add;
        SoundPlayer.Muted = true;

        new SoundSource { Clip = second }.Play();
        new SoundSource { Clip = second, IgnoresMute = true }.Play();

        // The muted source does not even raise Played.
        Assert.True(Assert.Single(heard).IgnoresMute);
    }

    [Theory]
    [InlineData("A4", 0, 440)]
    [InlineData("F#5", 0, 740)]
    [InlineData("Bb3", 12, 466)]
    [InlineData("1000", 0, 1000)]
    public void NotesHaveTheirPitch(string note, int transposed, int hertz)
    {
        // Cuts out exactly one second, so the count of falling zero crossings below is the
        // frequency in hertz.
        var samples = Clip($"sine {note} hold=1.1").Transposed(transposed).Samples()[..Synth.Rate].ToArray();

        var waves = samples.Zip(samples[1..]).Count(pair => pair.First > 0 && pair.Second <= 0);

        Assert.InRange(waves, hertz - 1, hertz + 1);
    }

    [Theory]
    [InlineData("kazoo A4")]
    [InlineData("sine A4 rang=1")]
    [InlineData("sine H4")]
    [InlineData("sine ring=1")]
    [InlineData("sine A4 ring=0")]
    public void AMistakeInARecipeNamesItsLine(string line) =>
        Assert.Contains("line 2", Assert.Throws<FormatException>(() => Clip(line)).Message);

    static SoundClip Clip(string line) => SoundClip.FromText($"sound test\n{line}")[0];
}

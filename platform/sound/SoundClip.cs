using System.Collections.Concurrent;

namespace Tavo.Platform;

/// <summary>A named sound from a recipe file (see <see cref="RecipeReader"/>). Its variants are played in turn.</summary>
public sealed class SoundClip
{
    static readonly ConcurrentDictionary<string, IReadOnlyList<SoundClip>> files = [];

    readonly Recipe recipe;
    readonly float semitones;
    readonly Lazy<float[]>[] variants;
    int timesPlayed;

    SoundClip(Recipe recipe, float semitones = 0)
    {
        this.recipe = recipe;
        this.semitones = semitones;
        Length = recipe.Length;
        variants = [.. recipe.Variants.Select((_, variant) => new Lazy<float[]>(() => Synth.Render(recipe, variant, semitones)))];
    }

    public string Name => recipe.Name;

    /// <summary>In seconds, at pitch 1.</summary>
    public float Length { get; }

    /// <summary>Its end runs into its start: it is made for looping.</summary>
    public bool IsSeamless => recipe.LoopLength > 0;

    public int VariantCount => variants.Length;

    /// <summary>The same clip each time. With a device open, the whole file is rendered in the background.</summary>
    public static SoundClip Load(string assetPath, string name) =>
        LoadAll(assetPath).FirstOrDefault(clip => clip.Name == name)
        ?? throw new KeyNotFoundException($"No sound {name} in {assetPath}");

    public static IReadOnlyList<SoundClip> LoadAll(string assetPath) => files.GetOrAdd(assetPath, path =>
    {
        var clips = FromText(Assets.Text(path), path);
        if (SoundPlayer.HasDevice)
            RenderAhead(clips);
        return clips;
    });

    /// <exception cref="FormatException">A line is no part of a recipe.</exception>
    public static IReadOnlyList<SoundClip> FromText(string recipes, string source = "recipes") =>
        [.. RecipeReader.Read(recipes, source).Select(recipe => new SoundClip(recipe))];

    /// <summary>A new clip that is higher or lower but, unlike a voice's pitch, just as long. Keep it.</summary>
    public SoundClip Transposed(float bySemitones)
    {
        var clip = new SoundClip(recipe, semitones + bySemitones);
        if (SoundPlayer.HasDevice)
            RenderAhead([clip]);
        return clip;
    }

    /// <summary>Mono, at <see cref="Synth.Rate"/>.</summary>
    public ReadOnlyMemory<float> Samples(int variant = 0) => variants[variant].Value;

    public override string ToString() => Name;

    internal static void RenderLoadedAhead() => RenderAhead([.. files.Values.SelectMany(clips => clips)]);

    internal ReadOnlyMemory<float> NextVariant() => Samples(timesPlayed++ % variants.Length);

    static void RenderAhead(IReadOnlyList<SoundClip> clips) => Task.Run(() =>
    {
        foreach (var variant in clips.SelectMany(clip => clip.variants))
            _ = variant.Value;
    });
}

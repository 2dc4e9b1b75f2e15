using Brimvale.Engine.Animation;

namespace Brimvale.Engine.Effects;

/// <summary>Where on a character an effect sits.</summary>
public enum EffectAnchor { Point, Body, Feet, Head }

/// <summary>One file of content/effects. Lengths are reference pixels, written as if everyone faced right, y down.</summary>
public sealed class EffectRecipe
{
    const float DefaultFlashStrength = 0.9f;

    EffectRecipe(JsonSource source)
    {
        source.AllowOnly("moment", "at", "stop", "shake", "flash", "follow", "fit", "every", "layers");
        Name = source.Name;
        At = source.Find("at") is { } at ? ReadAnchor(at) : EffectAnchor.Point;
        Stop = source.Find("stop")?.NotNegative ?? 0;
        Every = source.Find("every")?.Positive ?? 0;
        Follow = source.Find("follow")?.Flag ?? false;
        Fit = source.Find("fit")?.Flag ?? false;
        if (source.Find("shake")?.Pair is { } shake) (ShakeStrength, ShakeSeconds) = (shake.X, shake.Y);
        if (source.Find("flash") is { } flash)
        {
            var items = flash.Items;
            if (items.Length is < 2 or > 3) throw flash.Error("'flash' is [colour, seconds] or [colour, seconds, strength]");
            (FlashColor, FlashSeconds) = (items[0].Color, items[1].Positive);
            FlashStrength = items.Length > 2 ? items[2].NotNegative : DefaultFlashStrength;
        }
        Layers = [.. source["layers"].Items.Select(layer => new EffectLayer(layer))];
        if (Layers.Length == 0) throw source["layers"].Error("an effect needs at least one layer");
        Length = Layers.Max(layer => layer.End);
        PictureCount = Layers.Sum(layer => layer.Count);
    }

    public string Name { get; }
    public EffectAnchor At { get; }

    /// <summary>Seconds for which the clips of the two fighters stand still.</summary>
    public float Stop { get; }

    /// <summary>Seconds after which it starts again until it is stopped; 0 if it plays once.</summary>
    public float Every { get; }

    public bool Follow { get; }
    public bool Fit { get; }
    public float ShakeStrength { get; }
    public float ShakeSeconds { get; }
    public Color FlashColor { get; }
    public float FlashSeconds { get; }
    public float FlashStrength { get; }

    /// <summary>Seconds until the last picture of one burst has gone.</summary>
    public float Length { get; }

    public int PictureCount { get; }

    internal EffectLayer[] Layers { get; }

    public static EffectRecipe Parse(string file, string json) => new(JsonSource.Parse(file, json));

    static EffectAnchor ReadAnchor(JsonSource source) => source.Text switch
    {
        "point" => EffectAnchor.Point,
        "body" => EffectAnchor.Body,
        "feet" => EffectAnchor.Feet,
        "head" => EffectAnchor.Head,
        var word => throw source.Error($"unknown place '{word}'; known are body, feet, head, point"),
    };
}

namespace Brimvale.Engine.Audio;

/// <summary>Sounds that are turned up and down together.</summary>
public sealed class MixerGroup
{
    internal MixerGroup(string name) => Name = name;

    public string Name { get; }

    /// <summary>Its level before any snapshot.</summary>
    public float Decibels { get; set; }

    /// <summary>The factor on its sounds at this moment, snapshots included.</summary>
    public float Gain { get; internal set; } = 1;
}

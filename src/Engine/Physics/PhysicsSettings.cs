using System.Numerics;

namespace Brimvale.Engine.Physics;

/// <summary>Two layer names, written "Balls/Walls".</summary>
public readonly record struct LayerPair(string First, string Second)
{
    public static LayerPair Parse(string text) => text.Split('/', StringSplitOptions.TrimEntries) is [var first, var second]
        ? new LayerPair(first, second)
        : throw new FormatException($"'{text}' is no pair of layers; write 'first/second'");
}

/// <summary>Sets gravity and the collision table from a scene or template, for as long as it is enabled.</summary>
public sealed class PhysicsSettings : Component
{
    Vector2 _gravityBefore;

    /// <summary>Units a second, each second.</summary>
    public Vector2 Gravity { get; set; } = Simulation.EarthGravity;

    /// <summary>Layers that pass through each other.</summary>
    public List<LayerPair> Apart { get; set; } = [];

    protected override void OnEnabled()
    {
        _gravityBefore = World.Physics.Gravity;
        World.Physics.Gravity = Gravity;
        SetMeeting(false);
    }

    protected override void OnDisabled()
    {
        World.Physics.Gravity = _gravityBefore;
        SetMeeting(true);
    }

    void SetMeeting(bool meet)
    {
        foreach (var pair in Apart) World.Physics.Layers.SetMeeting(pair.First, pair.Second, meet);
    }
}

using System.Numerics;

namespace Brimvale.Engine.Physics;

/// <summary>Pairs of layer names, which may hold spaces: "Balls/Doors, Balls Going Up/Ball Effectors".</summary>
public sealed record LayerPairs(IReadOnlyList<(string First, string Second)> Pairs)
{
    public static LayerPairs Parse(string text) =>
        new([.. text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(ParsePair)]);

    static (string, string) ParsePair(string text) => text.Split('/', StringSplitOptions.TrimEntries) is [var first, var second]
        ? (first, second)
        : throw new FormatException($"'{text}' is no pair of layers; write 'first/second'");
}

/// <summary>Sets gravity and the collision table from a scene or template, for as long as it is enabled.</summary>
public sealed class PhysicsSettings : Component
{
    Vector2 _gravityBefore;

    /// <summary>Units a second, each second.</summary>
    public Vector2 Gravity { get; set; } = Simulation.EarthGravity;

    /// <summary>Layers that pass through each other.</summary>
    public LayerPairs Apart { get; set; } = new([]);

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
        foreach (var pair in Apart.Pairs) World.Physics.Layers.SetMeeting(pair.First, pair.Second, meet);
    }
}

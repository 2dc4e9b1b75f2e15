using Brimvale.Engine;
using Brimvale.Engine.Platform;

// There is one graphics device for the whole run.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Brimvale.Screens.Tests;

/// <summary>Draws worlds without a display. Named pictures go to <c>generated/screens</c>, to be looked at.</summary>
public static class Screenshots
{
    static readonly Lazy<Offscreen> Shared = new(() => new Offscreen());

    public static Offscreen Offscreen => Shared.Value;

    /// <summary>Draws the world as it is now in a window of this size, and fails if something could not be drawn.</summary>
    public static Snapshot Snap(this World world, string? name = null, int width = 540, int height = 960)
    {
        world.Screen.Resize(width, height);

        // A step of no length lays the interface out for the new size.
        world.Step(0);
        var log = world.Log as MemoryLog;
        var errorsBefore = log?.Errors.Count() ?? 0;
        Snapshot snapshot;
        lock (Shared) snapshot = Offscreen.Snap(world);
        if (name != null) snapshot.SavePng(Path.Combine(ContentFolder.Locate().Generated, "screens", name + ".png"));
        if (log != null && log.Errors.Count() > errorsBefore) Assert.Fail(string.Join('\n', log.Errors.Skip(errorsBefore)));
        return snapshot;
    }

    /// <summary>Checks the colour at a point given in pixels of the snapshot.</summary>
    public static void Shows(this Snapshot snapshot, string color, int x, int y)
    {
        var (expected, actual) = (Color.Parse(color), snapshot[x, y]);
        var difference = Math.Abs(expected.R - actual.R) + Math.Abs(expected.G - actual.G) + Math.Abs(expected.B - actual.B);
        Assert.True(difference < 0.04f, $"Expected {color} at {x},{y} but found #{actual.ToRgbHex()}.");
    }
}

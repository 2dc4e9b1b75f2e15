using System.Globalization;

namespace Brimvale.Engine.Platform;

/// <summary>How a world is shown.</summary>
public sealed record HostOptions(string Title)
{
    /// <summary>The drawing that is the window's icon.</summary>
    public string? Icon { get; init; }

    /// <summary>The window's size; without one it is as large as fits the display.</summary>
    public (int Width, int Height)? Size { get; init; }

    /// <summary>With a path no window opens: one frame is written there as a PNG and the program ends.</summary>
    public string? FramePath { get; init; }

    /// <summary>How long the world runs before that frame is drawn.</summary>
    public float FrameAfterSeconds { get; init; } = 3;

    /// <summary>Whether the frame rate and what a frame costs are logged every few seconds.</summary>
    public bool LogsFrameRate { get; init; }

    /// <summary>Reads <c>--size 540x960</c>, <c>--frame out.png</c>, <c>--after 3</c> and <c>--fps</c>, and passes over the rest.</summary>
    /// <exception cref="FormatException">A switch lacks its value or has a wrong one.</exception>
    public HostOptions WithArguments(IReadOnlyList<string> arguments)
    {
        var options = this;
        for (var i = 0; i < arguments.Count; i++)
        {
            var value = i + 1 < arguments.Count ? arguments[i + 1] : "";
            options = arguments[i] switch
            {
                "--size" => options with { Size = ParseSize(value) },
                "--frame" => options with { FramePath = value != "" ? value : throw new FormatException("--frame needs a file name.") },
                "--after" => options with { FrameAfterSeconds = ParseSeconds(value) },
                "--fps" => options with { LogsFrameRate = true },
                _ => options,
            };
        }

        return options;
    }

    static (int, int) ParseSize(string text) =>
        text.Split('x') is [var first, var second] && int.TryParse(first, out var width) && int.TryParse(second, out var height)
        && width > 0 && height > 0
            ? (width, height)
            : throw new FormatException("--size needs a width and a height, such as 540x960.");

    static float ParseSeconds(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var seconds) && seconds >= 0
        ? seconds
        : throw new FormatException("--after needs a number of seconds.");
}

namespace Brimvale.Desktop;

/// <summary>The developers' switches on the command line.</summary>
public sealed record LaunchOptions
{
    /// <summary>The debug store, advertisements, analytics, push and live offers take the place of the real ones.</summary>
    public bool UsesDebugServices { get; init; }

    /// <summary>The publisher's sample runs in place of the game.</summary>
    public bool RunsSample { get; init; }

    /// <summary>The game starts in a battle instead of at home.</summary>
    public bool StartsInBattle { get; init; }

    /// <summary>A release has none of these switches.</summary>
    public static LaunchOptions Read(IReadOnlyCollection<string> arguments, bool isDevelopmentBuild) => isDevelopmentBuild
        ? new()
        {
            UsesDebugServices = arguments.Contains("--debug-services"),
            RunsSample = arguments.Contains("--sample"),
            StartsInBattle = arguments.Contains("--battle"),
        }
        : new();
}

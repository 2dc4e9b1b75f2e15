namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Where full-screen advertisements may show around the result screens, and how many.</summary>
public sealed class EndGameFSConfig
{
    public bool EnableAfterWinScreen;
    public bool EnableBeforeWinScreen;
    public bool EnableAfterLooseScreen;
    public bool EnableBeforeLooseScreen;
    public int MaxFSPerGame = 2;
    public int MinWaveForLooseScreen = 10;
}

namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>When guilds open, and whether their ranking is shown.</summary>
public sealed class GuildConfig
{
    public int MinLevel = 10;
    public bool DisableLeaderboards;
    public bool IsEnabled => true;
}

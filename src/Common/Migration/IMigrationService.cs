namespace Brimvale.Common.Migration;

/// <summary>Carries the saves of older versions over.</summary>
public interface IMigrationService
{
    IMigrationConfig Config { get; }
}

public interface IMigrationConfig
{
    /// <summary>The invitation to the community's chat, where players can ask for help.</summary>
    string DiscordLink { get; }
}

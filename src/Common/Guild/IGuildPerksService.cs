namespace Brimvale.Common.Guild;

/// <summary>What the level of the player's guild gives its members.</summary>
public interface IGuildPerksService
{
    /// <summary>The sum over all levels reached; 0 without a guild.</summary>
    float GetCurrentCumulativePerkValue(GuildPerkType perkType);
}

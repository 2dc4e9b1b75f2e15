using Brimvale.Common.Guild;

namespace Brimvale.Desktop.StandIns;

/// <summary>Without a guild there are no perks.</summary>
sealed class NoGuildPerks : IGuildPerksService
{
    public float GetCurrentCumulativePerkValue(GuildPerkType perkType) => 0;
}

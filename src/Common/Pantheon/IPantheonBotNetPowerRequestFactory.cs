using Brimvale.Common.PlayerLevel;

namespace Brimvale.Common.Pantheon;

/// <summary>Gathers what the opponent's power is reckoned from.</summary>
public interface IPantheonBotNetPowerRequestFactory
{
    NetPowerRequest BuildBotRequest(RuntimeStatsContainer botStats, string botHeroDefinitionId);
}

/*
 * Puts together the request for the bot's net power from its stats and its hero's balance
 * coefficient.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Pantheon.Opponents;

public sealed class PantheonBotNetPowerRequestFactory(PantheonBotBuildSources sources, CurrentOpponent opponent,
    IPantheonHeroBalanceProvider balance, ITutorialService tutorial) : IPantheonBotNetPowerRequestFactory
{
    /// <summary>
    /// Until the tutorial match is completed, gear and pets stay empty, just as
    /// PantheonBotHeroBuildFactory leaves them out. Otherwise the power would count things the bot
    /// does not have.
    /// </summary>
    public NetPowerRequest BuildBotRequest(RuntimeStatsContainer botStats, string botHeroDefinitionId)
    {
        var coefficient = balance.GetHeroBalanceCoefficient(botHeroDefinitionId);
        return tutorial.GetPantheonGameplayCompleted()
            ? sources.CreateNetPowerRequest(botStats, botHeroDefinitionId, coefficient, opponent.Snapshot)
            : new NetPowerRequest(
                botStats, EStatsValueType.CurrentValue, EHeroCoefficientSet.None, coefficient, botHeroDefinitionId, [], [], []);
    }
}

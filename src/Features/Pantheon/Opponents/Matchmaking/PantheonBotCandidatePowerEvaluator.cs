/*
 * Works out one number for the player and one for a possible opponent, so that the candidate
 * search can compare them. Both methods collect stats from hero, blue stars, gear and, if the
 * config enables them, pets, and then turn these into power. The player's sources are the live
 * services, the candidate's are providers built from a snapshot. The two results are comparable
 * only if both were asked for with the same useNetPower.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>Measures the player and possible opponents with one yardstick.</summary>
public interface IPantheonBotCandidatePowerEvaluator
{
    /// <param name="useNetPower">Gear, pets and the hero's handicap count for more than their stats.</param>
    BigFloat ComputeLocalPlayerEffectivePower(string playerHeroDefinitionId, bool useNetPower);

    /// <summary>
    /// Measures the opponent's hero with the candidate's belongings, not the hero whom the
    /// candidate plays.
    /// </summary>
    BigFloat ComputeCandidateEffectivePower(string botHeroDefinitionId, bool useNetPower, IPantheonBotSnapshot candidateSnapshot);
}

public sealed class PantheonBotCandidatePowerEvaluator(PantheonBotBuildSources sources, IHeroesService heroes,
    IBlueStarsPowerService blueStars, IGearService gear, IPetsService pets, IPetsDefinitionProvider petDefinitions,
    IPetsBuildStatDefinitionProvider petBuildStats, INetPowerService netPower, IPantheonHeroBalanceProvider balance, GameConfig gameConfig)
    : IPantheonBotCandidatePowerEvaluator
{
    public BigFloat ComputeLocalPlayerEffectivePower(string playerHeroDefinitionId, bool useNetPower)
    {
        // An unknown hero isn't looked up among the player's heroes; the power then comes from the
        // other sources alone.
        var isKnown = heroes.GetHeroDefinition(playerHeroDefinitionId) != null;
        var own = isKnown ? heroes.GetHeroServiceItem(playerHeroDefinitionId)?.GetHeroMetaStatsProvider() : null;
        // If the provider is disposable, this releases it when the method ends, after the power
        // has been worked out. For null or any other provider it does nothing.
        using var following = own as IDisposable;
        // Sources that don't apply are null here, and OfType drops them below.
        IMetaStatsProvider?[] providers =
        [
            own, blueStars.GetMetaStatsProvider(), gear.GetMetaStatsProvider(),
            gameConfig.PetsConfig.IsEnabled ? pets.MetaStatsProvider : null,
        ];
        var stats = PantheonBotBuildSources.CollectStats(providers.OfType<IMetaStatsProvider>());
        return useNetPower
            ? netPower.GetNetPowerUsingPlayerSave(stats, EStatsValueType.CurrentValue, playerHeroDefinitionId, EHeroCoefficientSet.None,
                balance.GetHeroBalanceCoefficient(playerHeroDefinitionId))
            : ComputeOldPower(stats);
    }

    public BigFloat ComputeCandidateEffectivePower(string botHeroDefinitionId, bool useNetPower, IPantheonBotSnapshot candidateSnapshot)
    {
        var hero = heroes.GetHeroDefinition(botHeroDefinitionId);
        // These are the same four sources as for the player. One added on one side only would
        // shift every comparison. If the snapshot has neither remote pets nor remote builds, the
        // player's own pets are counted.
        IMetaStatsProvider?[] providers =
        [
            hero == null ? null : sources.CreateBotHeroProvider(hero, candidateSnapshot),
            sources.CreateBlueStarsProvider(candidateSnapshot),
            sources.CreateGearProvider(candidateSnapshot),
            gameConfig.PetsConfig.IsEnabled ? CreatePetsProvider(candidateSnapshot) : null,
        ];
        var stats = PantheonBotBuildSources.CollectStats(providers.OfType<IMetaStatsProvider>());
        // The variant used for the player reads the player's save, so the candidate's power needs
        // a request filled from the snapshot.
        return useNetPower
            ? netPower.GetNetPowerFromRequest(sources.CreateNetPowerRequest(
                stats, botHeroDefinitionId, balance.GetHeroBalanceCoefficient(botHeroDefinitionId), candidateSnapshot))
            : ComputeOldPower(stats);
    }

    /// <summary>The power of the stats alone.</summary>
    BigFloat ComputeOldPower(RuntimeStatsContainer stats) => netPower.GetNetPowerFromRequest(
        new NetPowerRequest(stats, EStatsValueType.CurrentValue, EHeroCoefficientSet.None, 1, "", [], [], []));

    // A candidate without pets has none here, though in a match the player's own may stand in for them.
    IMetaStatsProvider CreatePetsProvider(IPantheonBotSnapshot snapshot) => snapshot.Pets.HasRemoteData || snapshot.PetsBuild.HasRemoteData
        ? new PantheonCompositePetsMetaStatsProvider(PantheonPetStates.Of(snapshot.Pets), PantheonPetStates.SlotsOf(snapshot.Pets),
            PantheonPetStates.Of(snapshot.PetsBuild), petDefinitions, petBuildStats)
        : pets.MetaStatsProvider;
}

/*
 * Gathers a hero's stats from the hero's own provider, the worn gear and, on request, the blue
 * stars and pets. Both public methods share the private GetStats and differ in the gear provider
 * they pass to it. GetHeroTruePower always counts the blue stars, then applies difficulty scaling
 * and the hero's true power multiplier.
 */
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Features.Power;

public sealed class PlayerPowerService(IHeroesService heroes, IGearService gear, IDifficultySettingsService difficulty,
    IHeroStatsService heroStats, IBlueStarsPowerService blueStars, IPetsService? pets = null) : IPlayerPowerService
{
    public BigFloat GetHeroTruePower(IHeroDefinition equippedHeroDefinition, bool includePetsFeature) =>
        difficulty.GetScalableStats(
            GetStats(equippedHeroDefinition, gear.GetBaseStatsMetaStatsProvider(), withBlueStars: true, includePetsFeature)).GetPower()
        * heroStats.GetHeroTruePowerMultiplier(equippedHeroDefinition);

    public RuntimeStatsContainer GetStats(IHeroDefinition hero, bool withBlueStars, bool withPets) =>
        GetStats(hero, gear.GetMetaStatsProvider(), withBlueStars, withPets);

    RuntimeStatsContainer GetStats(IHeroDefinition hero, IMetaStatsProvider worn, bool withBlueStars, bool withPets)
    {
        using var stats = new MetaStatsContainer();
        var own = heroes.GetHeroServiceItem(hero.GetDefinitionId())!.GetHeroMetaStatsProvider();
        // A using on null does nothing, so a provider that isn't disposable is accepted too.
        // Disposal comes after the runtime stats are created.
        using var following = own as IDisposable;
        stats.RegisterProvider(own);
        stats.RegisterProvider(worn);
        if (withBlueStars) stats.RegisterProvider(blueStars.GetMetaStatsProvider());
        // Asking for pets has no effect when there is no pets service.
        if (withPets && pets != null) stats.RegisterProvider(pets.MetaStatsProvider);
        return stats.CreateRuntimeStatsContainer();
    }
}

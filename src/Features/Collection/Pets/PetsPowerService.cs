/*
 * Measures the power of the pets alone by registering just their stats provider in a temporary
 * container, then scaling those stats by difficulty.
 */
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.Pets;

namespace Brimvale.Features.Pets;

public sealed class PetsPowerService(IPetsService pets, IDifficultySettingsService difficulty) : IPetsPowerService
{
    public BigFloat GetPetsPower()
    {
        using var stats = new MetaStatsContainer();
        stats.RegisterProvider(pets.MetaStatsProvider);
        return difficulty.GetScalableStats(stats.GetRuntimeStatsContainer()).GetPower();
    }
}

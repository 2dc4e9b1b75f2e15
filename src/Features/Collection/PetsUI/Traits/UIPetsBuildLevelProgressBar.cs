/*
 * Feeds the pets' build level, and the spirit stones spent towards the next, to the bar drawn by
 * AUIPetsLevelBar. The base calls Listen when it is enabled and disabled, and in between the
 * service's events redraw the bar.
 */
using Brimvale.Common.Pets;

namespace Brimvale.UI.Pets;

public sealed class UIPetsBuildLevelProgressBar : AUIPetsLevelBar
{
    IPetsBuildService _builds;

    protected override int Level => _builds.PetBuildLevel;
    protected override bool IsMaxed => _builds.PetBuildLevelIsMaxed;

    protected override (long, long) Progress =>
        (_builds.CurrentPetBuildLevelSpiritStonesSpentAmount, _builds.CurrentPetBuildLevelRequiredSpiritStonesSpendAmount);

    void Construct(IPetsBuildService builds) => _builds = builds;

    protected override void Listen(bool listen)
    {
        // Removing first keeps each handler single even if listening is started twice, and serves
        // as the whole of stopping.
        _builds.OnPetsBuildTotalSpiritStonesSpentBuildingChanged -= UpdateVisuals;
        _builds.OnPetsBuildLevelIncremented -= UpdateVisuals;
        if (!listen) return;
        _builds.OnPetsBuildTotalSpiritStonesSpentBuildingChanged += UpdateVisuals;
        _builds.OnPetsBuildLevelIncremented += UpdateVisuals;
    }
}

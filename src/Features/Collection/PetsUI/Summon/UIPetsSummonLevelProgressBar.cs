/*
 * Feeds the level bar of its base class from the summon service: the level, whether it is the
 * last, and the summons made and required within it.
 */
using Brimvale.Common.Pets;

namespace Brimvale.UI.Pets;

public sealed class UIPetsSummonLevelProgressBar : AUIPetsLevelBar
{
    IPetsSummonService _summons;

    protected override int Level => _summons.SummonLevel;
    protected override bool IsMaxed => _summons.SummonLevelIsMaxed;
    protected override (long, long) Progress => (_summons.CurrentLevelSummonsAmount, _summons.CurrentLevelRequiredSummonsAmount);

    void Construct(IPetsSummonService summons) => _summons = summons;

    protected override void Listen(bool listen)
    {
        // Removed even when about to be added, so listening twice in a row still redraws once per
        // event.
        _summons.OnSummonsAmountChanged -= UpdateVisuals;
        _summons.OnSummonLevelIncremented -= UpdateVisuals;
        if (!listen) return;
        _summons.OnSummonsAmountChanged += UpdateVisuals;
        _summons.OnSummonLevelIncremented += UpdateVisuals;
    }
}

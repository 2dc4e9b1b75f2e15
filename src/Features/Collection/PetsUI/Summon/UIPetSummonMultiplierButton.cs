/*
 * Chooses which summon type the linked button sells. Enabling and every change of the eggs pick
 * the last affordable entry, while a click moves on by one entry even if the eggs don't reach.
 * Both ways end in Choose, which keeps the index, the button's type and the label in step.
 */
using Brimvale.Common.Pets;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Pets;

/// <summary>Steps a summon button through its sizes. Whenever the eggs change it goes to the largest that they pay for.</summary>
public sealed class UIPetSummonMultiplierButton : Component
{
    UIPetsSummonSingleButton _summonButton;
    Text _multiplierText;

    /// <summary>From the smallest to the largest.</summary>
    List<SummonTypesMultiplier> _summonTypesMultipliers = [];

    IPetsSummonService _summons;
    IPetEggsService _eggs;
    int _currentMultiplierIndex;

    void Construct(IPetsSummonService summons, IPetEggsService eggs) => (_summons, _eggs) = (summons, eggs);

    protected override void OnEnabled()
    {
        _eggs.OnAmountChanged += ChooseLargestAffordable;
        ChooseLargestAffordable();
    }

    protected override void OnDisabled() => _eggs.OnAmountChanged -= ChooseLargestAffordable;

    /// <summary>
    /// FindLastIndex gives -1 when no entry is affordable, and Max turns that into 0, the smallest.
    /// If entries 0 and 1 are affordable and 2 is not, it picks 1. This relies on the list being in
    /// rising order.
    /// </summary>
    void ChooseLargestAffordable() => Choose(Math.Max(0,
        _summonTypesMultipliers.FindLastIndex(entry => _summons.GetSummonCost(entry.PetEggsSummonType)?.IsAffordable() == true)));

    void Choose(int index)
    {
        _currentMultiplierIndex = index;
        _summonButton.UpdateSummonTypes(_summonTypesMultipliers[index].PetEggsSummonType);
        _multiplierText.Value = _summonTypesMultipliers[index].MultiplierText;
    }

    /// <summary>
    /// Wraps around after the last entry: with three of them the index goes 0, 1, 2, 0. The list
    /// needs at least one entry.
    /// </summary>
    void BUTTON_OnClick() => Choose((_currentMultiplierIndex + 1) % _summonTypesMultipliers.Count);

    public sealed class SummonTypesMultiplier
    {
        public string MultiplierText = "";
        public EPetsSummonType PetEggsSummonType;
    }
}

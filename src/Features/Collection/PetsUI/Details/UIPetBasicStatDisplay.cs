/*
 * Shows what a pet gives to one stat, with all percentage bonuses included. UpdateVisuals binds
 * the display to a pet and shows the value at once; later level changes of that pet and newly
 * applied builds animate it to the new value that GetCurrentValue works out.
 */
using Brimvale.Common.Pets;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

/// <summary>What a pet adds to one of the hero's stats, on the hero's own scale.</summary>
public sealed class UIPetBasicStatDisplay : UIAnimatedValueDisplayBase
{
    const int Decimals = 2;

    StatAttribute _statAttribute;
    UICounter _statValueText;
    IPetsService _pets;
    IPetsBuildService _builds;
    IPetServiceItem? _petServiceItem;

    void Construct(IPetsService pets, IPetsBuildService builds) => (_pets, _builds) = (pets, builds);

    public void UpdateVisuals(IPetServiceItem pet)
    {
        // Drops the handlers for the pet shown before; without this, a second call would subscribe
        // to the builds twice.
        OnDisabled();
        _petServiceItem = pet;
        pet.OnPetLevelChanged += UpdateAndAnimate;
        _builds.OnAnyNewPetBuildApplied += UpdateAndAnimate;
        _statValueText.Icon = (_statAttribute as BaseStatAttribute)?.Icon;
        UpdateImmediately();
    }

    protected override void OnDisabled()
    {
        _petServiceItem?.OnPetLevelChanged -= UpdateAndAnimate;
        _builds.OnAnyNewPetBuildApplied -= UpdateAndAnimate;
    }

    protected override BigFloat GetCurrentValue()
    {
        var pet = _petServiceItem!;
        // The three bonuses are summed and applied once: 20, 30 and 50 percent on a base of 10
        // give 10 * (1 + 100 / 100) = 20, not the 23.4 of compounding.
        var percent = pet.GetBasicRarityAddPercentageStatValueAtLevel(_statAttribute, pet.Level)
            + _pets.GetBasicPassivesAddPercentageStatValueFromAllPets(_statAttribute)
            + _builds.GetBasicBuildsAddPercentageStatValueFromPets(_statAttribute, _pets.EquippedPets);
        return pet.GetBaseBasicRarityStatValue(_statAttribute) * (1 + percent / 100);
    }

    protected override void DisplayCurrentDisplayValue() =>
        _statValueText.Value = StatValueFormatter.FormatValue(_currentDisplayValue, StatValueFormatType.PlusFlat, Decimals);

    protected override void OnCountStarted() => _statValueText.Swell();
}

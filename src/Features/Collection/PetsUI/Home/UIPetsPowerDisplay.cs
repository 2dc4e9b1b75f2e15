/*
 * Supplies the number that the animated base counts towards, from the pets or from the equipped
 * hero according to one flag, and writes it out formatted.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

/// <summary>The power that the pets give, or that of the chosen hero.</summary>
public sealed class UIPetsPowerDisplay : UIAnimatedValueDisplayBase
{
    bool _petsOnly;
    bool _includePetsFeature = true;
    Text _powerText;
    IPetsPowerService _petsPower;
    IPlayerPowerService _playerPower;
    IMainChapterService _chapters;

    void Construct(IPetsPowerService petsPower, IPlayerPowerService playerPower, IMainChapterService chapters) =>
        (_petsPower, _playerPower, _chapters) = (petsPower, playerPower, chapters);

    protected override void OnEnabled() => UpdateImmediately();

    /// <summary>
    /// _includePetsFeature matters only in the hero's branch; with _petsOnly set it changes
    /// nothing. The hero's branch counts on a hero being equipped, since the compiler's null
    /// warning is silenced there.
    /// </summary>
    protected override BigFloat GetCurrentValue() =>
        _petsOnly ? _petsPower.GetPetsPower() : _playerPower.GetHeroTruePower(_chapters.GetEquippedHeroDefinition()!, _includePetsFeature);

    protected override void DisplayCurrentDisplayValue() => _powerText.Value = NumberFormatter.Format(_currentDisplayValue);

    /// <summary>
    /// Only a UICounter can swell; for another kind of Text the cast gives null and nothing
    /// happens.
    /// </summary>
    protected override void OnCountStarted() => (_powerText as UICounter)?.Swell();
}

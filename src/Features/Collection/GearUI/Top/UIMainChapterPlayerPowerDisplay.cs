/*
 * Supplies the hero's power to UIAnimatedValueDisplayBase, which is left to do the counting; the
 * top area cell updates it together with the stat displays.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.PlayerLevel;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>The chosen hero's strength as one number.</summary>
public sealed class UIMainChapterPlayerPowerDisplay : UIAnimatedValueDisplayBase
{
    UICounter _powerText;
    IPlayerPowerService _power;
    IMainChapterService _chapters;

    void Construct(IPlayerPowerService power, IMainChapterService chapters) => (_power, _chapters) = (power, chapters);

    /// <summary>
    /// Without an equipped hero the power is zero, so the display needs no empty state.
    /// </summary>
    protected override BigFloat GetCurrentValue() =>
        _chapters.GetEquippedHeroDefinition() is { } hero ? _power.GetHeroTruePower(hero, includePetsFeature: true) : BigFloat.Zero;

    /// <summary>
    /// Draws the base class's running value, which may differ from GetCurrentValue while a count is
    /// under way.
    /// </summary>
    protected override void DisplayCurrentDisplayValue() => _powerText.SetKey("gear.power", NumberFormatter.Format(_currentDisplayValue));

    protected override void OnCountStarted() => _powerText.Swell();
}

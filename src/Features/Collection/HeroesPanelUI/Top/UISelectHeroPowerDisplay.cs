/*
 * Supplies the animated number display with the power of one hero, asked afresh from the power
 * service whenever the current value is wanted, and writes it formatted.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.HeroesPanel;

/// <summary>The shown hero's stats as one number, with gear, blue stars and pets.</summary>
public sealed class UISelectHeroPowerDisplay : UIAnimatedValueDisplayBase
{
    Text powerText;

    IPlayerPowerService _power;
    IHeroDefinition selectedHero;

    void Construct(IPlayerPowerService power) => _power = power;

    public void DisplayValueFromSelectedHero(IHeroDefinition heroDefinition)
    {
        // Set before the update, because GetCurrentValue reads this field to know whose power to
        // ask for.
        selectedHero = heroDefinition;
        UpdateImmediately();
    }

    protected override BigFloat GetCurrentValue() => _power.GetHeroTruePower(selectedHero, includePetsFeature: true);
    protected override void DisplayCurrentDisplayValue() => powerText.Value = NumberFormatter.Format(_currentDisplayValue);
}

/*
 * Fills the header's text from the configuration whenever Show is called, with the bonus's daily
 * number raised by one and then its amount.
 */
using Brimvale.Common.SeasonPass;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.SeasonPass;

/// <summary>Says, above the first level, where points come from.</summary>
public sealed class UISeasonPassHeader : Component
{
    Text _bonusText;
    ISeasonPassConfig _config;

    void Construct(ISeasonPassConfig config) => _config = config;

    public void Show() =>
        _bonusText.SetKey("season.bonus", _config.GetSeasonPassPSDailyBonusPerDay() + 1, _config.GetSeasonPassPSDailyBonusAmount());
}

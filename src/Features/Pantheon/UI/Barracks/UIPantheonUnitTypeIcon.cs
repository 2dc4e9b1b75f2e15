/*
 * Shows the icon for a grade and attack type, which it asks of the icon service on each call, so
 * the view keeps no state of its own.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.Units;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Pantheon;

/// <summary>The mark of a kind of troop.</summary>
public sealed class UIPantheonUnitTypeIcon : Component
{
    Image _iconImage;
    IPantheonUnitTypeIconService _unitTypeIconService;

    void Construct(IPantheonUnitTypeIconService icons) => _unitTypeIconService = icons;

    public void SetUnitType(UnitGradeType gradeType, UnitAttackType attackType) =>
        _iconImage.Sprite = _unitTypeIconService.GetUnitTypeIcon(gradeType, attackType);
}

/*
 * Holds a barracks filter button and the rule for what it lets through. FilterOf sorts a grade and
 * an attack type into one kind; Admits uses it for troops and the panel uses it for places, so a
 * place and the troops that fit it agree on their filter.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>
/// The five values between All and Favorites are the kinds that FilterOf can return.
/// </summary>
public enum UIPantheonBarracksUnitFilterType { All, Bosses, NormalRanged, EliteRanged, NormalMelee, EliteMelee, Favorites }

public sealed class UIPantheonBarracksFilterButton : UIFilterButton
{
    UIPantheonBarracksUnitFilterType _filterType;
    StringWithTranslation _title = StringWithTranslation.Empty;

    public event Action<UIPantheonBarracksFilterButton>? OnClick;

    public UIPantheonBarracksUnitFilterType FilterType => _filterType;
    public StringWithTranslation Title => _title;

    /// <summary>
    /// All and Favorites need arms of their own, because FilterOf never returns them. For the rest
    /// the kinds must match: a ranged elite passes EliteRanged only, and a boss passes Bosses
    /// whatever its attack type.
    /// </summary>
    public bool Admits(IPantheonUnitServiceItem unit) => _filterType switch
    {
        UIPantheonBarracksUnitFilterType.All => true,
        UIPantheonBarracksUnitFilterType.Favorites => unit.IsFavorite,
        _ => _filterType == FilterOf(unit.GradeType, unit.AttackType),
    };

    /// <summary>The filter for one kind of troop, or for the place in which such troops stand.</summary>
    public static UIPantheonBarracksUnitFilterType FilterOf(UnitGradeType grade, UnitAttackType attack) => (grade, attack) switch
    {
        (UnitGradeType.Boss, _) => UIPantheonBarracksUnitFilterType.Bosses,
        (UnitGradeType.Elite, UnitAttackType.Ranged) => UIPantheonBarracksUnitFilterType.EliteRanged,
        (UnitGradeType.Elite, _) => UIPantheonBarracksUnitFilterType.EliteMelee,
        (_, UnitAttackType.Ranged) => UIPantheonBarracksUnitFilterType.NormalRanged,
        _ => UIPantheonBarracksUnitFilterType.NormalMelee,
    };

    void BUTTON_OnClick() => OnClick?.Invoke(this);
}

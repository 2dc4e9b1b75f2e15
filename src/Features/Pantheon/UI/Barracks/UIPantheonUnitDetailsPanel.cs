/*
 * Fills the details panel for one troop and lets the player browse, favour and equip it. The shown
 * troop lives in the panel data: SetUnit writes it there and redraws everything, while the helpers
 * and button handlers read it back through Unit. OnShowStart draws the first troop, and the arrows
 * go through NavigateBy to SetUnit again. Equipping goes through the slot that matches the troop's
 * grade and attack type, and then closes the panel.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.Units;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>One troop in full: what it can do, and which charms it has. The arrows lead through the list that it came from.</summary>
public sealed class UIPantheonUnitDetailsPanel : UIPanel<UIPantheonUnitDetailsPanelData>, IUIPantheonUnitDetailsPanel
{
    const int ShortenFrom = 1000;

    UIPantheonUnitDetailsSlotView _unitSlotView;
    Text _unitNameText, _unitTypeText;
    UIPantheonUnitTypeIcon _unitTypeIcon;
    Text _attackValueText, _healthValueText, _defenseValueText;
    UIPantheonUnitDetailsSectionView _detailsView;
    UIPantheonUnitModifiersSummaryView _modifiersSummaryView;
    SceneObject _modifiersSummaryDimOverlay;
    SceneObject _favoriteActiveIcon, _favoriteInactiveIcon;
    SceneObject _previousUnitButton, _nextUnitButton;
    UIButton _equipButton;

    /// <summary>In the equip button's place while the troop is locked.</summary>
    Text _lockedText;

    string _unitEquipSound = "confirm", _favoriteSound = "toggle-on";
    StringWithTranslation _equipText = "league.equip", _equippedText = "league.equipped";
    StringWithTranslation _meleeText = "league.kind.melee", _rangedText = "league.kind.ranged";
    StringWithTranslation _soldierText = "league.kind.soldier", _eliteText = "league.kind.elite", _bossText = "league.kind.boss";
    string _lockedUntilText = "league.barracks.lockedUntil";

    IPantheonUnitDefinitionsProvider _definitions;
    IPantheonUnitsService _units;
    IPantheonNotificationsService _notifications;
    ILocalizationService _localization;
    IPlayerLevelService _levels;
    IAudioService _audio;

    IPantheonUnitServiceItem Unit => _panelData.UnitServiceItem;

    void Construct(IPantheonUnitDefinitionsProvider definitions, IPantheonUnitsService units, IPantheonNotificationsService notifications,
        ILocalizationService localization, IPlayerLevelService levels, IAudioService audio) =>
        (_definitions, _units, _notifications, _localization, _levels, _audio) =
        (definitions, units, notifications, localization, levels, audio);

    public override void OnShowStart()
    {
        // With one troop or none there is nowhere to go, so both arrows are hidden. NavigateBy
        // still checks for an empty list by itself.
        _previousUnitButton.SetActive(_panelData.NavigableUnits.Count > 1);
        _nextUnitButton.SetActive(_panelData.NavigableUnits.Count > 1);
        SetUnit(Unit);
    }

    // A load replaces every troop, and what was paid for the old ones would be lost.
    protected override void OnEnabled() => _units.OnUnitsListChanged += Close;

    protected override void OnDisabled() => _units.OnUnitsListChanged -= Close;

    /// <summary>
    /// Storing the troop must come first, because UpdateFavoriteVisuals and UpdateEquipButton take
    /// no argument and read it through Unit. Called later, the store would leave them drawing the
    /// troop shown before.
    /// </summary>
    void SetUnit(IPantheonUnitServiceItem unit)
    {
        _panelData.UnitServiceItem = unit;
        var definition = _definitions.GetPantheonUnitDefinition(unit.DefinitionId)!;
        _unitSlotView.Show(definition, unit.IsUnlocked);
        _unitNameText.Value = definition.Name;
        _unitTypeText.Value = BuildUnitTypeText(definition.UnitAttackType, definition.UnitGradeType);
        _unitTypeIcon.SetUnitType(definition.UnitGradeType, definition.UnitAttackType);
        _detailsView.Show(definition.GenerateDetailsLines(_localization));
        UpdateStats(definition.UnitBaseStats);
        _modifiersSummaryView.Initialize(unit);
        _modifiersSummaryDimOverlay.SetActive(!unit.IsUnlocked);
        UpdateFavoriteVisuals();
        UpdateEquipButton();
    }

    /// <summary>
    /// Anything that is not ranged reads as melee, and any grade other than boss or elite reads as
    /// soldier, so a new enum value would silently take those texts. The grade comes before the
    /// attack.
    /// </summary>
    string BuildUnitTypeText(UnitAttackType attackType, UnitGradeType gradeType)
    {
        var attack = _localization.GetTranslation(attackType == UnitAttackType.Ranged ? _rangedText : _meleeText);
        var grade = _localization.GetTranslation(gradeType switch
        {
            UnitGradeType.Boss => _bossText,
            UnitGradeType.Elite => _eliteText,
            _ => _soldierText,
        });
        return $"{grade} · {attack}";
    }

    void UpdateStats(BaseStats stats)
    {
        _attackValueText.Value = NumberFormatter.Format(stats.Attack, ShortenFrom);
        _healthValueText.Value = NumberFormatter.Format(stats.Health, ShortenFrom);
        // Attack and health have members of their own, but defense must be searched for among the
        // listed attributes. A troop without that entry shows 0.
        var defense = stats.Stats.Find(stat => stat.Attribute == SA.Defense)?.Value ?? 0;
        _defenseValueText.Value = NumberFormatter.Format(defense, ShortenFrom);
    }

    void UpdateFavoriteVisuals()
    {
        _favoriteActiveIcon.SetActive(Unit.IsFavorite);
        _favoriteInactiveIcon.SetActive(!Unit.IsFavorite);
    }

    /// <summary>
    /// Locked and equipped are handled apart: a locked troop swaps the button for the text, while
    /// an equipped one keeps the button visible but disabled, with its other caption.
    /// </summary>
    void UpdateEquipButton()
    {
        _equipButton.Object.SetActive(Unit.IsUnlocked);
        _equipButton.Interactable = !Unit.IsEquipped;
        _equipButton.Text = (Unit.IsEquipped ? _equippedText : _equipText).Key;
        _lockedText.Object.SetActive(!Unit.IsUnlocked);
        // The number shown is one above the level whose rewards hold the troop: a reward on Level
        // 4 is announced as 5. When no level brings the troop, the key is not set here.
        if (!Unit.IsUnlocked && LevelThatBrings(Unit) is { } level) _lockedText.SetKey(_lockedUntilText, level + 1);
    }

    /// <summary>
    /// Walks the levels in the order the service gives them and returns the first whose rewards
    /// include this troop's definition id, or null if none does.
    /// </summary>
    int? LevelThatBrings(IPantheonUnitServiceItem unit)
    {
        foreach (var level in _levels.GetAllLevel())
        {
            var brought = level.Rewards.OfType<IPantheonUnitRewardDefinition>();
            if (brought.Any(reward => reward.PantheonUnitDefinitionId == unit.DefinitionId)) return level.Level;
        }

        return null;
    }

    void NavigateBy(int step)
    {
        var units = _panelData.NavigableUnits;
        if (units.Count == 0) return;
        // The place in the list is found by definition id, so the list may hold a different object
        // for the same troop.
        var current = units.Select(unit => unit.DefinitionId).ToList().IndexOf(Unit.DefinitionId);
        // Adding the count before the remainder keeps the index from going negative, since C#
        // keeps the sign. With five troops, back from 0 gives (0 - 1 + 5) % 5 = 4, and forward
        // from 4 gives (4 + 1 + 5) % 5 = 0.
        SetUnit(units[(current + step + units.Count) % units.Count]);
    }

    void BUTTON_OnPreviousUnitClick() => NavigateBy(-1);

    void BUTTON_OnNextUnitClick() => NavigateBy(1);

    void BUTTON_OnFavoriteToggle()
    {
        // The flag is read again after it is set, so the icons, the punch and the sound follow
        // what the item now holds. Only marking a favourite makes a sound, not unmarking it.
        Unit.SetFavorite(!Unit.IsFavorite);
        UpdateFavoriteVisuals();
        (Unit.IsFavorite ? _favoriteActiveIcon : _favoriteInactiveIcon).JPunch(new(0.3f));
        if (Unit.IsFavorite) _audio.PlaySfx(_favoriteSound);
    }

    /// <summary>For testers.</summary>
    void BUTTON_OnCheatUnlockClick()
    {
        Unit.TryUnlock();
        // Redraws the whole panel whether or not the unlock succeeded, because the lock touches
        // the stage, the charm overlay and the equip button alike.
        SetUnit(Unit);
    }

    void BUTTON_OnEquipClick()
    {
        // Checks the troop's state itself instead of relying on the button being disabled. If no
        // slot matches the grade and attack type, nothing is equipped and the panel stays open.
        if (Unit is not { IsUnlocked: true, IsEquipped: false }) return;
        if (_units.GetSlotServiceItem(Unit.GradeType, Unit.AttackType) is not { } slot) return;
        slot.EquipPantheonUnit(Unit);
        _audio.PlaySfx(_unitEquipSound);
        // Equipping from here also counts as having looked at the troop, so its notification is
        // reported as clicked before the panel closes.
        _notifications.ProcessPantheonUnitClicked(Unit.DefinitionId);
        Close();
    }
}

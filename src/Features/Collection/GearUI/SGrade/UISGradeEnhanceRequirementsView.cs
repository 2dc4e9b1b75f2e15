/*
 * Lays out the enhancement area around one piece: the piece in the hearth, the next level beside
 * it, and a spawned ladder for the levels after that. The two public methods for a selected piece
 * both begin with ShowInHearth, which undoes what an earlier selection or slot left behind, and
 * then fill the next-level row and the ladder. The slot methods swap the description for the slot
 * that holds a copy or a token, and back.
 */
using System.Numerics;
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>The piece as it is, a ladder of the levels above it, and the place for what goes into the fire.</summary>
public sealed class UISGradeEnhanceRequirementsView : Component
{
    const float PunchDelay = 0.15f;

    readonly List<UISGearEnhancementLevelInfo> _spawnedNextLevelItems = [];

    UISGearEnhancementLevelInfo _selectedItemInfo, _nextEnhanceLevelItem;
    Template _levelPrefab;
    ScrollView _ladder;
    SceneObject _selectedItemDescription, _slotToConsume, _sGearTokenAsItemToConsume;
    UISGradeGridItemEV _itemToConsume;
    ILocalizationService _localizationService;
    IInstantiator _instantiator;

    void Construct(ILocalizationService texts, IInstantiator instantiator) => (_localizationService, _instantiator) = (texts, instantiator);

    public void ShowSelectedAndNextLevelItems(ISGradeGearServiceItem serviceItem)
    {
        var (definition, level) = (serviceItem.SGradeDefinition, serviceItem.SGradeEnchantmentLevel);
        // A level counts as reachable when it has both a requirement and a bonus: 5 requirements
        // with 4 bonuses give a top of 4.
        var top = Math.Min(definition.EnhanceRequirementDefinitions.Count, definition.EnhancementBonuses.Count);
        // Comes before the test for the top level, since ShowMaxEnhancementLevel overrides the
        // alignment and the description that this resets.
        ShowInHearth(serviceItem, isNextToEnhance: false);
        if (level >= top)
        {
            ShowMaxEnhancementLevel(serviceItem);
            return;
        }

        // At level 1 of 4, this row shows level 2 and the ladder 3 and 4. At level 3 the ladder
        // would run from 5 to 4, which is no rows.
        Show(_nextEnhanceLevelItem, definition, serviceItem, level + 1, isNextToEnhance: true, PunchDelay);
        SpawnFollowingNextLevels(definition, level + 2, top);
    }

    /// <summary>For a piece that is still to be made.</summary>
    public void ShowDefinitionAllLevels(ISGradeGearServiceItem serviceItem)
    {
        var definition = serviceItem.SGradeDefinition;
        ShowInHearth(serviceItem, isNextToEnhance: true);
        Show(_nextEnhanceLevelItem, definition, null, 1, isNextToEnhance: false, PunchDelay);
        // Has to follow Show, which switches the row on even when the piece has no bonus levels.
        _nextEnhanceLevelItem.Object.SetActive(definition.EnhancementBonuses.Count > 0);
        SpawnFollowingNextLevels(definition, 2, definition.EnhancementBonuses.Count);
    }

    public void ShowEmptySelectionSlotToConsume() => ShowSlot(isShown: true);

    public void HideSlotSelectedToConsume() => ShowSlot(isShown: false);

    public void ShowItemSelectedToConsume(ISGradeGearServiceItem serviceItem)
    {
        ShowSlot(isShown: true, _itemToConsume.Object);
        _itemToConsume.ShowAcquired(serviceItem);
        _itemToConsume.SetSelected(true);
    }

    public void ShowTokenSelectedToConsume() => ShowSlot(isShown: true, _sGearTokenAsItemToConsume);

    void ShowInHearth(ISGradeGearServiceItem item, bool isNextToEnhance)
    {
        HideSlotSelectedToConsume();
        _ladder.Align = Anchor.Bottom;
        Show(_selectedItemInfo, item.SGradeDefinition, item, item.SGradeEnchantmentLevel, isNextToEnhance, delay: 0);
        // Show ties the selection frame to isNextToEnhance; the piece in the hearth takes the
        // other visuals without the frame.
        _selectedItemInfo.GridItem.SetSelected(false);
    }

    void ShowMaxEnhancementLevel(ISGradeGearServiceItem item)
    {
        // With no next level to show, this row presents the piece itself at the level it has.
        Show(_nextEnhanceLevelItem, item.SGradeDefinition, item, item.SGradeEnchantmentLevel, isNextToEnhance: true, delay: 0);
        // Show has just switched the arrow on for a level above 0, so it is hidden after that
        // call.
        _nextEnhanceLevelItem.ArrowFromPreviousLevel?.SetActive(false);
        _selectedItemDescription.SetActive(false);
        _ladder.Align = Anchor.Center;
        // From 1 to 0 makes a count of 0, which clears rows left by an earlier piece.
        SpawnFollowingNextLevels(item.SGradeDefinition, 1, 0);
    }

    /// <summary>The highest level stands at the top.</summary>
    void SpawnFollowingNextLevels(ISGradeGearDefinition definition, int fromLevel, int toLevelInclusive)
    {
        var ladder = _nextEnhanceLevelItem.Object.Parent!;
        // Both ends are included: levels 3 to 5 need 5 - 3 + 1 = 3 rows.
        _instantiator.AdjustUIItems(_spawnedNextLevelItems, _levelPrefab, ladder, toLevelInclusive - fromLevel + 1, (row, index) =>
        {
            // Moving to the front of the siblings puts a higher level above those placed before
            // it, and above the next-level row, which shares this parent.
            row.Object.SiblingIndex = 0;
            // The delay grows with the level, so the punch climbs the ladder: level 3 waits 0.45
            // s, level 4 waits 0.6 s.
            Show(row, definition, null, fromLevel + index, isNextToEnhance: false, (fromLevel + index) * PunchDelay);
        });
        _ladder.Fraction = 1;
    }

    void Show(UISGearEnhancementLevelInfo row, ISGradeGearDefinition definition, ISGradeGearServiceItem? owned, int level,
        bool isNextToEnhance, float delay)
    {
        row.Show(definition, owned, level, _localizationService);
        row.UpdateVisuals(isNextToEnhance);
        row.GridItem.SetSelected(isNextToEnhance);
        row.GridItem.Transform.JPunchWithReset(Vector2.One, delayBeforePlay: delay);
    }

    /// <summary>
    /// The description and the slot take turns. Without content neither the copy nor the token
    /// matches, so the slot is shown empty.
    /// </summary>
    void ShowSlot(bool isShown, SceneObject? content = null)
    {
        _selectedItemDescription.SetActive(!isShown);
        _slotToConsume.SetActive(isShown);
        _itemToConsume.Object.SetActive(content == _itemToConsume.Object);
        _sGearTokenAsItemToConsume.SetActive(content == _sGearTokenAsItemToConsume);
        content.JPunch();
    }
}

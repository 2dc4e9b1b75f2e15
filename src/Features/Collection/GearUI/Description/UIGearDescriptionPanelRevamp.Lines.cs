/*
 * Fills the lines of the description: rarity bonuses, S-grade powers and the set bonus.
 * UpdateRarityBonuses also works out which row grows at the next milestone, puts the preview
 * beneath it and records row and level, which the level-up code uses to choose its celebration.
 */
using Brimvale.Common.Gear;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

public sealed partial class UIGearDescriptionPanelRevamp
{
    readonly List<UIGearRarityBonusItem> _rarityBonusRows = [];
    readonly List<UISGearEnhancementBonusItem> _enhancementRows = [];

    ScrollView _lines;
    SceneObject _rarityBonusesContainer, _enhancementsBonusesContainer;
    Template _rarityBonusPrefab, _enhancementBonusPrefab;
    UIGearMilestonePreviewItem _milestonePreview;
    Image _setIcon;
    Text _setTitleText, _setBonusText;
    IGearUIService _gearUIService;
    IInstantiator _instantiator;

    /// <summary>The line that grows next, and the level at which it does.</summary>
    UIGearRarityBonusItem? _milestoneRow;
    int _milestoneLevel;

    void Construct(IGearUIService gearUI, IInstantiator instantiator) => (_gearUIService, _instantiator) = (gearUI, instantiator);

    void UpdateRarityBonuses()
    {
        var bonuses = Item.RarityBonusInfos;
        var shown = bonuses.Where(bonus => !bonus.IsSGrade).ToList();
        _instantiator.AdjustUIItems(_rarityBonusRows, _rarityBonusPrefab, _rarityBonusesContainer, shown.Count,
            (row, index) => row.ShowItem(shown[index], _texts));

        // Reset first, so that the early returns below leave no old row for BUTTON_LevelUp to
        // celebrate and no old preview on screen.
        _milestoneRow = null;
        _milestonePreview.Object.SetActive(false);
        if (Owned == null || _progression.GetNextMilestone(Item.Definition, Item.Level) is not { } milestone) return;
        // The milestone goes to the first bonus whose rarity allows its level. With maximum levels
        // of 10, 20 and 30, a milestone at 20 picks the second bonus, and one at 40 picks none and
        // falls back to the last line shown. The result depends on the order of the bonuses.
        var growing = bonuses.FirstOrDefault(bonus => bonus.RarityDefinition.MaxLevel >= milestone.Level) ?? shown.LastOrDefault();
        // Leaves when there is no line at all or when the bonus is an S-grade one. Those are
        // filtered out of shown, so IndexOf would give -1 and the row lookup would throw.
        if (growing is not { IsSGrade: false }) return;
        (_milestoneRow, _milestoneLevel) = (_rarityBonusRows[shown.IndexOf(growing)], milestone.Level);
        // One more than the row's index places the preview right under it: for the row at 1 the
        // preview goes to 2.
        _milestonePreview.Object.SiblingIndex = shown.IndexOf(growing) + 1;
        _milestonePreview.ShowMilestone(growing, milestone, _texts);
    }

    void UpdateEnhancementBonuses()
    {
        // The zero-level power comes first, so a step's index equals its enhancement level. With
        // reached at 2, steps 0, 1 and 2 are unlocked and step 3 is locked. Ordinary gear gives an
        // empty list, which hides the container and leaves no rows.
        List<GearTriggerEffectEntry> steps = SGrade is { } piece ? [piece.ZeroLevelEnhancementBonus, .. piece.EnhancementBonuses] : [];
        var reached = (Item as ISGradeGearServiceItem)?.SGradeEnchantmentLevel ?? 0;
        _enhancementsBonusesContainer.SetActive(steps.Count > 0);
        _instantiator.AdjustUIItems(_enhancementRows, _enhancementBonusPrefab, _enhancementsBonusesContainer, steps.Count,
            (row, level) => row.ShowEnhancementItem(steps[level], level <= reached, level, _texts));
    }

    void UpdateSetLine()
    {
        var set = Item.Definition.SetDefinition;
        var (equipped, needed) = (_gearUIService.GetEquippedItemsInSetCount(set), set.GetNumberOfPiecesToGetSetBonus());
        _setIcon.Sprite = set.GetIcon();
        _setTitleText.SetKey("gear.set.title", _texts.GetTranslation(set.GetName()), $"{Math.Min(equipped, needed)}/{needed}");
        _setBonusText.Value = set.GetSetBonus().GenerateDescription(_texts);
        _setIcon.Alpha = _setTitleText.Alpha = _setBonusText.Alpha = equipped < needed ? 0.5f : 1;
    }
}

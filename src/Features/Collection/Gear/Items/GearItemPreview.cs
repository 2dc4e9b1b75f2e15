/*
 * Computes what the screens show of a piece each time it is asked: level from the slot or the
 * fixed number, main stat from the progression rules, lines from the definition and the unlocked
 * milestones. Nothing is cached except the level last told to listeners. The first listener makes
 * it subscribe to the gear service and the rarity provider, and the removal of the last one ends
 * both subscriptions.
 */
using Brimvale.Common.Gear;

namespace Brimvale.Features.Gear;

/// <summary>
/// A piece at the level of its slot, or at a given one. It follows slot and rarity only while somebody listens, so it needs no disposing.
/// </summary>
public class GearItemPreview(GearItemContext context, IGearDefinition definition, IGearItemRarityProvider rarityProvider, int? level = null)
    : IGearItemInfo
{
    protected readonly GearItemContext _context = context;
    Action? _levelChanged;
    int _levelLastTold;

    public event Action? OnLevelChanged
    {
        add => SetListeners(_levelChanged + value);
        remove => SetListeners(_levelChanged - value);
    }

    public IGearDefinition Definition => definition;
    public IGearRarityDefinition RarityDefinition => rarityProvider.RarityDefinition;
    /// <summary>
    /// The cap holds for a given level too. With a rarity whose top is 30, a slot at level 45 gives
    /// 30.
    /// </summary>
    public int Level => Math.Min(level ?? _context.Gear.GetSlotLevel(definition.SlotType), GetMaxLevel());

    public IReadOnlyList<IGearRarityBonusInfo> RarityBonusInfos
    {
        get
        {
            var unlocked = _context.Milestones.GetUnlockedMilestones(definition, Level, HasSGearEquipped());
            return [.. definition.RarityBonuses.Select(bonus => Grow(new GearRarityBonusInfo(this, bonus), unlocked))];
        }
    }

    public int GetMaxLevel() => RarityDefinition.MaxLevel;

    public MetaStatModifier GetMainStatModifier(IGearRarityDefinition rarityDefinition, int level) =>
        _context.Progression.CalculateMainStatModifier(definition, rarityDefinition, level);

    public MetaStatModifier GetCurrentMainStatModifier() => GetMainStatModifier(RarityDefinition, Level);

    IGearRarityBonusInfo Grow(GearRarityBonusInfo line, IReadOnlyList<MilestoneInfo> unlocked) =>
        _context.Milestones.FindApplicableMilestonesForRarityBonus(line, unlocked) is { Count: > 0 } applicable
            ? new GearRarityBonusWithMilestonesInfo(line, applicable, definition.Name)
            : line;

    bool HasSGearEquipped() =>
        _context.Gear.EquippedItems.Any(item => item is ISGradeGearServiceItem && item.Definition.SlotType == definition.SlotType);

    void SetListeners(Action? listeners)
    {
        var wasWatched = _levelChanged != null;
        _levelChanged = listeners;
        // Only the step between no listener and some matters. A second listener must not subscribe
        // again, or each change would run UpdateLevel twice.
        if (wasWatched == (listeners != null)) return;
        if (wasWatched)
        {
            _context.Gear.OnItemLeveledUp -= UpdateLevel;
            rarityProvider.OnRarityChanged -= UpdateLevel;
            return;
        }

        // Changes that happened while nobody listened were not followed, so the comparison has to
        // start from the present level.
        _levelLastTold = Level;
        _context.Gear.OnItemLeveledUp += UpdateLevel;
        rarityProvider.OnRarityChanged += UpdateLevel;
    }

    void UpdateLevel()
    {
        // The events carry no slot, so another slot's level-up arrives here as well. A slot that
        // goes from 30 to 31 under a cap of 30 is silent too.
        if (Level == _levelLastTold) return;
        _levelLastTold = Level;
        _levelChanged?.Invoke();
    }
}

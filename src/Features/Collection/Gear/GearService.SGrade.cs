/*
 * Manages the S-grade pieces of the bag and the rarity they show. That rarity is calculated from
 * the owned ordinary copies for the same set and slot, and one provider for each definition, made
 * on first use, is shared by its pieces and previews. Adding or removing an ordinary piece calls
 * UpdateRarityOfTwin, and a resulting change refreshes the hero's stats if such a piece is worn.
 * Changes are written to the repository first, then to the lists, and listeners are told last.
 */
using Brimvale.Common.Gear;

namespace Brimvale.Features.Gear;

// S-grade pieces are enhanced instead of merged, and take the rarity of their best ordinary twin.
public sealed partial class GearService
{
    readonly List<SGradeGearServiceItem> _sGradeItems = [];
    readonly Dictionary<ISGradeGearDefinition, SGradeGearRarityProvider> _sGradeRarityProviders = [];

    public IReadOnlyList<ISGradeGearServiceItem> SGradeItems => _sGradeItems;

    public IGearRarityDefinition GetRarityForSGradeItem(ISGradeGearDefinition definition) => RarityOf(definition).RarityDefinition;

    public IGearItemInfo CreateSGradePreview(ISGradeGearDefinition definition) =>
        new GearItemPreview(_context, definition, RarityOf(definition));

    public ISGradeGearServiceItem GetSGradeServiceItem(ISGradeGearDefinition definition)
    {
        ArgumentNullException.ThrowIfNull(definition);
        // Wraps the entry in a new object that does not enter the bag's lists, so it is not the
        // instance found in SGradeItems.
        return CreateSGradeItem(_repository.GetSGradeItem(definition));
    }

    public ISGradeGearServiceItem AddSGradeItem(ISGradeGearDefinition definition)
    {
        ArgumentNullException.ThrowIfNull(definition);
        var item = CreateSGradeItem(_repository.AddSGradeItem(definition));
        Keep(item, _sGradeItems);
        OnItemAdded?.Invoke(item);
        return item;
    }

    public void RemoveSGradeItem(ISGradeGearServiceItem item)
    {
        if (Own(item) is not { } own) return;
        _repository.RemoveSGradeItem(own.RepositoryItem);
        Forget(own, _sGradeItems);
        OnItemRemoved?.Invoke(item);
    }

    public void IncreaseSGradeItemEnchantmentLevel(ISGradeGearServiceItem item)
    {
        if (Own(item) is not { } own) return;
        _repository.SetSGradeItemEnchantmentLevel(own.RepositoryItem, own.SGradeEnchantmentLevel + 1);
        // Only worn pieces feed the stat providers, so one lying in the bag needs no stat update;
        // its own event is raised either way.
        if (own.IsEquipped) NotifyStatsChanged();
        own.NotifyEnchantmentLevelChanged();
    }

    /// <summary>
    /// Null or another implementation is logged and comes back as null, and the callers then stop
    /// before they touch the repository.
    /// </summary>
    SGradeGearServiceItem? Own(ISGradeGearServiceItem item)
    {
        if (item is not SGradeGearServiceItem) _log.Error("Item is not a SGradeGearServiceItem");
        return item as SGradeGearServiceItem;
    }

    SGradeGearServiceItem CreateSGradeItem(SGradeGearRepositoryItem item) => new(_context, item, RarityOf(item.SGradeDefinition));

    SGradeGearRarityProvider RarityOf(ISGradeGearDefinition definition)
    {
        if (_sGradeRarityProviders.TryGetValue(definition, out var provider)) return provider;
        provider = _sGradeRarityProviders[definition] = new SGradeGearRarityProvider(definition, CalculateRarityForSGradeDefinition);
        // Subscribed once, together with the making of the provider, so owning more copies does
        // not multiply the notices.
        provider.OnRarityChanged += () =>
        {
            if (_equippedItems.Exists(item => item.Definition == definition)) NotifyStatsChanged();
        };
        return provider;
    }

    /// <summary>
    /// A definition nobody has asked about has no provider yet, and then there is nothing to
    /// update.
    /// </summary>
    void UpdateRarityOfTwin(IGearDefinition regular) =>
        _sGradeRarityProviders.GetValueOrDefault(GetSGradeDefinitionForSetAndSlot(regular.SetDefinition, regular.SlotType))?.UpdateRarity();

    /// <summary>
    /// The prepended minimum is a floor and also gives MaxBy something to pick when no copy is
    /// owned. With a minimum of 3, copies of 1 and 5 give 5, while copies of 1 and 2 give 3.
    /// </summary>
    IGearRarityDefinition CalculateRarityForSGradeDefinition(ISGradeGearDefinition definition) =>
        CopiesOf(GetDefinitionForSetAndSlot(definition.SetDefinition, definition.SlotType))
            .Select(twin => twin.RarityDefinition).Prepend(_config.MinSGradeRarity).MaxBy(rarity => rarity.Rarity)!;
}

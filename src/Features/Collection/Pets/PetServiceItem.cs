/*
 * Represents one pet: the saved record holds its state, copies and level, while the equipped slot
 * is kept only in this object. Changes to copies and hub display write the save first and then
 * raise their event, so listeners read the new value. The equipped state is pushed in through
 * SetEquippedStateInSlot, and Unequip goes by way of the slot. The other methods work out stat
 * values and texts from the rarity and the skill.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Localization;
using Brimvale.Common.Pets;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Pets;

public sealed partial class PetServiceItem(IPetDefinition definition, PetRepositoryItem saved, Action<IPetServiceItem> onAcquired,
    IPetFoodService food, Lazy<IRewardsService> rewards, IAnalyticsService analytics, ILog log) : IPetServiceItem
{
    MetaStatsContainer? _metaStatsContainer;

    public event Action? OnPetStateChanged;
    public event Action? OnEquippedStateChanged;
    public event Action? OnCopiesAmountChanged;
    public event Action? OnShowInHubChanged;

    public IPetDefinition PetDefinition => definition;
    public bool IsEquipped { get; private set; }
    public IPetSlotServiceItem? EquippedSlot { get; private set; }
    public EPetState State => saved.GetState();
    public int CopiesAmount => saved.GetCopiesAmount();
    public bool ShowInHub => saved.GetShowInHub();
    public IMetaStatsProvider MetaStatsProvider => field ??= new PetSkillMetaStatsProvider(this);

    IPetRarityDefinition Rarity => definition.GetRarityDefinition();

    /// <summary>
    /// Raises no event and does not call onAcquired; AddCopies does both itself.
    /// </summary>
    public void SetState(EPetState state) => saved.SetState(state);

    public void AddCopies(int amount)
    {
        RefuseNothing(amount);
        // The first copy is used up by owning the pet: 3 copies for a pet not owned make it owned
        // and add 2.
        if (State == EPetState.NotOwned)
        {
            SetState(EPetState.Owned);
            // The state is already Owned here, but the remaining copies are not added yet.
            onAcquired(this);
            OnPetStateChanged?.Invoke();
            amount--;
        }

        // Summed as long and capped, so the count stops at int.MaxValue instead of wrapping round.
        if (amount > 0) SetCopies(int.CreateSaturating((long)CopiesAmount + amount));
    }

    public void SubtractCopies(int amount)
    {
        RefuseNothing(amount);
        if (CopiesAmount < amount) throw new InvalidOperationException("Not enough copies to subtract");
        SetCopies(CopiesAmount - amount);
    }

    public void ToggleShowInHubState()
    {
        saved.SetShowInHub(!ShowInHub);
        OnShowInHubChanged?.Invoke();
    }

    public void SetEquippedStateInSlot(bool isEquipped, IPetSlotServiceItem? slot)
    {
        // Only the flag is compared, so a move to another slot needs an unequip in between.
        if (isEquipped == IsEquipped) return;
        (IsEquipped, EquippedSlot) = (isEquipped, slot);
        OnEquippedStateChanged?.Invoke();
    }

    public void Unequip()
    {
        if (EquippedSlot != null) EquippedSlot.UnequipPet();
        else log.Error($"Trying to unequip pet: {definition.GetDefinitionId()}, but it is not equipped");
    }

    /// <summary>
    /// Built on first use and then shared, so the provider is registered once.
    /// </summary>
    public IMetaStatsContainer GetMetaStatsContainer()
    {
        if (_metaStatsContainer != null) return _metaStatsContainer;
        _metaStatsContainer = new MetaStatsContainer();
        _metaStatsContainer.RegisterProvider(MetaStatsProvider);
        return _metaStatsContainer;
    }

    public BigFloat GetBaseBasicRarityStatValue(StatAttribute statAttribute) =>
        Rarity.BasicStatsBonus.Of(statAttribute).FirstOrDefault()?.Value ?? 0;

    /// <summary>
    /// Level 1 adds nothing: at 0.1 per level, level 3 gives 0.1 * 100 * 2 = 20. A stat the rarity
    /// does not have gives 0.
    /// </summary>
    public BigFloat GetBasicRarityAddPercentageStatValueAtLevel(StatAttribute statAttribute, int level) =>
        Rarity.BasicStatsBonus.Of(statAttribute).Any() ? Rarity.BasicStatsBonusPerLevel * 100 * (level - 1) : 0;

    /// <summary>
    /// Sums the passives reached so far: with LevelsPerPassive at 10, level 25 takes those of 10
    /// and 20. A passive level without a bonus adds nothing.
    /// </summary>
    public BigFloat GetBasicPassiveAddPercentageStatValue(StatAttribute statAttribute) =>
        Enumerable.Range(1, Level / PetRarityDefinition.LevelsPerPassive)
            .SelectMany(passive => Rarity.GetPassiveBonusForLevel(passive * PetRarityDefinition.LevelsPerPassive)?.Of(statAttribute) ?? [])
            .Sum(modifier => modifier.Value);

    /// <summary>
    /// Integer division finds the next multiple above the level: with 10 levels per passive, 20 and
    /// 25 both give 30. At the last level the result is -1.
    /// </summary>
    public int GetNextPassiveLevel() =>
        IsMaxLevel ? -1 : (Level / PetRarityDefinition.LevelsPerPassive + 1) * PetRarityDefinition.LevelsPerPassive;

    /// <summary>
    /// Throws for a level without a passive bonus, so pass only levels that have one.
    /// </summary>
    public string GetPassiveDescriptionForLevel(ILocalizationService localization, int level, Color valueColor) =>
        Rarity.GetPassiveBonusForLevel(level)?.GenerateDescription(localization, valueColor) ?? throw new InvalidOperationException(
            $"No Description template for passive description in pet rarity {Rarity.Name}. Check your pipeline");

    public string GetSkillDescriptionForLevel(ILocalizationService localization, int level, Color valueColor) =>
        definition.GetSkill().Describe(level, localization, valueColor, log);

    void SetCopies(int amount)
    {
        saved.SetCopiesAmount(amount);
        OnCopiesAmountChanged?.Invoke();
    }

    /// <summary>
    /// Without this check a negative amount would turn adding into subtracting, and the reverse.
    /// </summary>
    static void RefuseNothing(int amount)
    {
        if (amount < 1) throw new ArgumentException("Amount should be greater than 0", nameof(amount));
    }

    public sealed class Factory : Factory<IPetDefinition, PetRepositoryItem, Action<IPetServiceItem>, PetServiceItem>;
}

/*
 * Handles buying, equipping and forgetting one perk of a hero. The stored state is in the hero's
 * record; this object adds the rules of the perk's kind. Talent, Skill and PermaCard perks exclude
 * others of their kind, so equipping one clears the marks of the rest. Changes are written to the
 * record first and then announced through the hero and HeroesService.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Heroes;

public sealed class HeroPerkServiceItem(IHeroPerkDefinition definition, HeroRepositoryItem record, HeroServiceItem hero,
    HeroesService heroes, IHeroTokensService tokens, Lazy<IRewardsService> rewards) : IHeroPerkServiceItem
{
    readonly Cost _cost = tokens.CreateCost(definition.GetHeroTokenCost());
    bool _wasAcquired = record.IsPerkAcquired(definition.GetDefinitionId());

    string Id => definition.GetDefinitionId();
    EHeroPerkType Kind => definition.GetPerkType();
    bool ExcludesOthers => Kind is EHeroPerkType.Talent or EHeroPerkType.Skill or EHeroPerkType.PermaCard;
    IEnumerable<IHeroPerkServiceItem> PerksOfKind => hero.GetPerks().Where(perk => perk.GetPerkDefinition().GetPerkType() == Kind);

    public IHeroServiceItem GetHeroServiceItem() => hero;
    public IHeroPerkDefinition GetPerkDefinition() => definition;
    public ICostInfo GetHeroTokensCostInfo() => _cost;
    public int GetRequiredLevel() => definition.GetRequiredHeroLevel();
    public bool IsLocked() => hero.GetLevel() < GetRequiredLevel();
    public bool CanBePurchased() => !IsAcquired() && !IsLocked();
    public bool IsAcquired() => record.IsPerkAcquired(Id);

    // Two devices may each have equipped one of their own, and a merge keeps both.
    public bool IsEquipped() => record.IsPerkEquipped(Id) && (!ExcludesOthers || PerksOfKind.First(IsMarked) == this);

    public void TryPurchase(Action<RewardPurchaseResult>? callback, EAnalyticsPlacementType trackedPlacementType)
    {
        if (!CanBePurchased())
        {
            callback?.Invoke(new RewardPurchaseResult(EPurchaseResult.Failure, "Can't purchase yet", []));
            return;
        }

        _cost.TryPurchase(payment =>
        {
            var result = new RewardPurchaseResult(payment, []);
            if (payment.HasSucceeded)
            {
                AcquirePerk();
                // Only a preview is listed, because AcquirePerk has already granted the perk.
                result.Rewards.Add(rewards.Value.CreateHeroPerkReward(hero.GetDefinition(), definition).GetPreview());
            }

            callback?.Invoke(result);
        }, trackedPlacementType);
    }

    public void AcquirePerk()
    {
        // Recorded first, since EquipPerk refuses a perk that isn't acquired.
        record.AcquirePerk(Id);
        // The first perk of a kind equips itself; a later one leaves the player's choice alone.
        if (!PerksOfKind.Any(perk => perk.IsEquipped())) EquipPerk();
        NotifyOwnershipChanged();
        NotifyAcquired();
    }

    public void ForgetPerk()
    {
        if (!IsAcquired()) return;
        if (IsEquipped()) UnequipKind();
        record.ForgetPerk(Id);
        // Cleared so that a perk regained through a load is announced again.
        _wasAcquired = false;
        NotifyOwnershipChanged();
    }

    public void EquipPerk()
    {
        // An exclusive perk that is marked but not the first of its kind passes this check, and
        // can then take over.
        if (!IsAcquired() || IsEquipped()) return;
        if (ExcludesOthers) UnequipKind();
        record.SetPerkEquipped(Id, true);
        hero.NotifyPerkChanged();
    }

    public void UnequipPerk()
    {
        if (!IsEquipped()) return;
        // Clearing only this mark would let another perk, marked through a merge, take its place.
        if (ExcludesOthers) UnequipKind();
        else record.SetPerkEquipped(Id, false);
        hero.NotifyPerkChanged();
    }

    /// <summary>Another device may have learned it.</summary>
    internal void OnRecordReloaded()
    {
        // Perks learned through AcquirePerk have already set _wasAcquired, so only news from a
        // load is announced.
        if (IsAcquired() && !_wasAcquired) NotifyAcquired();
    }

    void NotifyAcquired()
    {
        _wasAcquired = true;
        heroes.NotifyPerkAcquired(hero, this);
    }

    /// <summary>
    /// This is the raw flag from the record. IsEquipped lets only the first marked perk of an
    /// exclusive kind count: with A and B both marked, in that order, A is equipped and B is not.
    /// </summary>
    bool IsMarked(IHeroPerkServiceItem perk) => record.IsPerkEquipped(perk.GetPerkDefinition().GetDefinitionId());

    void UnequipKind()
    {
        // SetPerkEquipped passes over perks that have no entry in the record.
        foreach (var perk in PerksOfKind) record.SetPerkEquipped(perk.GetPerkDefinition().GetDefinitionId(), false);
    }

    void NotifyOwnershipChanged()
    {
        hero.NotifyPerkChanged();
        if (Kind == EHeroPerkType.HeroBonus) heroes.NotifyHeroBonusPerkChanged();
    }
}

/*
 * Gives access to one hero's record in the repository by hero id. Reads look the record up afresh,
 * and writes go through Change, which alters the record and then saves. A missing record is
 * created, locked and at level 1, even by a mere read.
 */
using Brimvale.Common.Definitions;

namespace Brimvale.Features.Heroes;

/// <summary>Reads and writes one hero's record.</summary>
public sealed class HeroRepositoryItem(string heroId, HeroesRepository repository) : IDefinitionIdProvider
{
    // Looked up each time, because a load replaces the records.
    HeroData Data => repository.Find(heroId) ?? repository.AddHeroIfNotInRepository(heroId, isUnlocked: false);

    public string GetDefinitionId() => heroId;
    public bool IsUnlocked() => Data.IsUnlocked;
    public int GetLevel() => Data.Level;
    public int GetHeroCardsAmount() => Data.HeroCardsAmount;
    public int GetHeroUnlockCardsAmount() => Data.HeroUnlockCardsAmount;
    public bool IsPerkAcquired(string perkId) => Data.FindPerk(perkId) != null;
    public bool IsPerkEquipped(string perkId) => Data.FindPerk(perkId) is { IsEquipped: true };
    public bool IsTreePerkAcquired(string treePerkId) => Data.FindTreePerk(treePerkId) is { Acquired: true };

    public void Unlock() => Change(hero => hero.IsUnlocked = true);
    public void SetLevel(int level) => Change(hero => hero.Level = level);
    public void SetHeroCardsAmount(int amount) => Change(hero => hero.HeroCardsAmount = amount);
    public void SetHeroUnlockCardsAmount(int amount) => Change(hero => hero.HeroUnlockCardsAmount = amount);

    public void AcquirePerk(string perkId)
    {
        // A second entry for the same perk would survive ForgetPerk, which removes a single one.
        if (!IsPerkAcquired(perkId)) Change(hero => hero.Perks.Add(new PerkData { PerkId = perkId }));
    }

    public void ForgetPerk(string perkId)
    {
        // Removing the entry takes its equipped flag along.
        if (Data.FindPerk(perkId) is { } perk) Change(hero => hero.Perks.Remove(perk));
    }

    public void SetPerkEquipped(string perkId, bool equipped)
    {
        // Only an acquired perk has an entry, so equipping one that isn't listed changes nothing
        // and saves nothing.
        if (Data.FindPerk(perkId) is { } perk) Change(_ => perk.IsEquipped = equipped);
    }

    public void SetTreePerkAcquired(string treePerkId, bool acquired)
    {
        // A missing entry counts as not acquired, so taking away an unlisted perk ends here, and a
        // new entry is added only for true.
        if (IsTreePerkAcquired(treePerkId) == acquired) return;
        if (Data.FindTreePerk(treePerkId) is { } perk) Change(_ => perk.Acquired = acquired);
        else Change(hero => hero.TreePerks.Add(new TreePerkData { PerkId = treePerkId, Acquired = acquired }));
    }

    void Change(Action<HeroData> change)
    {
        change(Data);
        repository.Save();
    }
}

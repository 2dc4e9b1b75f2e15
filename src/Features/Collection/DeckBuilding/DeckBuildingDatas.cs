using Brimvale.Common.Data;

namespace Brimvale.Features.DeckBuilding;

public sealed class DeckBuildingHeroData
{
    public int SlotUnlocked = 1;
    public int LastSlotShown;

    /// <summary>By slot; null where one is empty, and it may end before the last.</summary>
    public List<string?> EquippedCardIds = [];
}

public sealed class DeckBuildingCardData
{
    public bool IsUnlocked;
    public bool IsShown;
}

public sealed class DeckBuildingDatas : BaseData
{
    public Dictionary<string, DeckBuildingHeroData> HeroesData = [];
    public Dictionary<string, DeckBuildingCardData> CardsData = [];

    /// <summary>Slots and cards of both copies count; the choice of cards stays that of this device.</summary>
    public override void MergeWith(BaseData data)
    {
        if (data is not DeckBuildingDatas other) return;

        foreach (var (heroId, theirs) in other.HeroesData)
        {
            if (!HeroesData.TryAdd(heroId, theirs)) Merge(HeroesData[heroId], theirs);
        }

        foreach (var (cardId, theirs) in other.CardsData)
        {
            if (!CardsData.TryGetValue(cardId, out var mine) || (theirs.IsUnlocked && !mine.IsUnlocked)) CardsData[cardId] = theirs;
            else mine.IsShown |= theirs.IsShown;
        }
    }

    static void Merge(DeckBuildingHeroData mine, DeckBuildingHeroData theirs)
    {
        if (mine.SlotUnlocked < theirs.SlotUnlocked)
        {
            mine.SlotUnlocked = theirs.SlotUnlocked;
            mine.LastSlotShown = Math.Min(mine.LastSlotShown, mine.SlotUnlocked);
        }

        mine.LastSlotShown = Math.Max(mine.LastSlotShown, theirs.LastSlotShown);
    }
}

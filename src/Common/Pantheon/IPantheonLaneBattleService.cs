using Brimvale.Common.Campaign;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.SkillCards;

namespace Brimvale.Common.Pantheon;

/// <summary>The model of one lane of a league match: its hero, pets, energy and cards. Nothing of it is saved.</summary>
public interface IPantheonLaneBattleService : IMainChaptersBattleService
{
    /// <summary>How often each card has been acquired, by its identifier.</summary>
    event Action<IReadOnlyDictionary<string, int>>? OnAcquiredSkillCardsChanged;

    void InitializeBattle(IHeroDefinition heroDefinition, bool isBotLane);

    /// <summary>The hero cards with which the lane's owner starts.</summary>
    IReadOnlyList<ISkillCardDefinition> GetPreselectedSkillCards();

    /// <summary>What the hero's equipped perks give.</summary>
    IReadOnlyList<ISkillCardDefinition> GetPermaCards();

    void RegisterPickedCards(IReadOnlyList<string> cardIds);

    IReadOnlyList<EquippedSGearItemInfo> GetEquippedSGearItems();
}

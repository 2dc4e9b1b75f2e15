namespace Brimvale.Common.SkillCards;

/// <summary>Makes the items that price and describe cards at their upgrade levels.</summary>
public interface ISkillCardService
{
    ISkillCardServiceItem GetServiceItem(ISkillCardDefinition skillCardDefinition, int level);

    /// <summary>Each card at the player's level, by identifier; one that the collection lacks is logged and left out.</summary>
    Dictionary<string, ISkillCardServiceItem> GetMainChapterDeckSkillCardItemsDictionary(IEnumerable<ISkillCardDefinition> deck);

    /// <summary>Each card at level 0, by identifier.</summary>
    Dictionary<string, ISkillCardServiceItem> GetPantheonDeckSkillCardItemsDictionary(IEnumerable<ISkillCardDefinition> deck);
}

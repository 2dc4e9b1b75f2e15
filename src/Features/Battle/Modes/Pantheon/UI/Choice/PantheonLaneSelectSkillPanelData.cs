using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.CardsUI;

namespace Brimvale.Features.Battle.Pantheon;

public sealed record PantheonLaneSelectSkillPanelData : CardChoicePanelData
{
    /// <summary>Hears the choice before it is paid; none for saving up.</summary>
    public required Action<BuySkillsData?> CacheSelectedForPurchaseSkills { get; init; }

    /// <summary>A choice that is only played out; without cards that side saves up. None lets a person choose.</summary>
    public BuySkillsData? PreselectedSkillsData { get; init; }
}

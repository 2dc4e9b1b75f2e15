namespace Brimvale.Common.SkillCards;

/// <summary>One offer of cards. It may hold fewer than three, or none.</summary>
/// <param name="IsSelectingAllSkillsForRv">Whether a video buys all of its cards.</param>
/// <param name="AllAvailableSkills">Every card that could still be offered.</param>
/// <param name="TakeAllType">How a take-all set was put together, if its strategy tells.</param>
public sealed record SkillSelectionData(IReadOnlyList<ISkillCardDefinition> Skills, bool IsSelectingAllSkillsForRv,
    IReadOnlyList<ISkillCardDefinition> AllAvailableSkills, string? TakeAllType = null);

/// <summary>What the player takes from an offer and pays for it; without cards, the player just goes on.</summary>
public sealed record BuySkillsData(IReadOnlyList<ISkillCardDefinition> SkillsToBuy, int BallsToPay, bool IsGetAllForRV = false,
    bool IsExtraSelection = false);

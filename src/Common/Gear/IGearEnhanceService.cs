using Brimvale.Common.Costs;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Gear;

/// <summary>Makes and enhances S-grade pieces for tokens. What fails changes nothing; a player short of tokens is offered some.</summary>
public interface IGearEnhanceService
{
    event Action? OnGearEnhanced;

    Cost SGearCreationCost { get; }

    bool SGearCanBeEnhanced(ISGradeGearServiceItem item);

    /// <summary>One more token stands in for the piece to burn. Null at the top.</summary>
    Cost? GetCostForEnhance(ISGradeGearServiceItem? item, bool isTokenUsedAsItemToConsume);

    /// <summary>Burns exactly the piece that is given, which must be another than the one to enhance.</summary>
    bool TryEnhance(ISGradeGearServiceItem itemToEnhance, ISGradeGearServiceItem itemToConsume, out IRewardInfo? rewardInfo);

    bool TryEnhance(ISGradeGearServiceItem itemToEnhance, bool isTokenUsedAsItemToConsume, out IRewardInfo? rewardInfo);

    /// <summary>The only copy of the piece, or else one that isn't the best.</summary>
    ISGradeGearServiceItem? GetItemToConsumeForEnchant(ISGradeGearDefinition definition);

    /// <summary>Makes the S-grade twin of the piece.</summary>
    ISGradeGearServiceItem? TryCreateSGear(IGearDefinition definition, out IRewardInfo? rewardInfo);

    /// <summary>For cheats: costs nothing.</summary>
    void EnhanceWithoutConsuming(ISGradeGearServiceItem item);
}

/*
 * Reports an opened pack as a single analytics event. Describe turns each item into a numbered
 * pair of name and count, taking the name from NameOf, and the pairs are joined into one text
 * property.
 */
using Brimvale.Common.RewardPacks;

namespace Brimvale.Features.RewardPacks;

public sealed class RewardPackAnalyticsService(IAnalyticsService analytics) : IRewardPackAnalyticsService
{
    /// <summary>
    /// The items go out as one string in JSON form, numbered from 1, such as
    /// {"Item_name1":"coins","Item_count1":"250"}. An empty pack gives {}.
    /// </summary>
    public void TrackRewardPackOpened(string packID, EAnalyticsPlacementType placement, List<IRewardInfo> items) =>
        analytics.TrackCustomEvent("pack_open", eventContextProperties: new()
        {
            ["pack_type"] = packID,
            ["pack_placement"] = placement.ToString(),
            ["item_count"] = items.Count,
            ["items"] = $"{{{string.Join(',', items.Select((item, index) => Describe(item, index + 1)))}}}",
        });

    static string Describe(IRewardInfo item, int number)
    {
        var name = NameOf(item);
        // An amount beyond the range of int is sent as the largest int instead of failing. An item
        // without a known name counts as 1, whatever its amount, and is named after its class.
        var count = name != null && item is IAmountRewardInfo counted ? int.CreateSaturating(counted.GetAmount()) : 1;
        name ??= $"reward_{item.GetType().Name.ToLowerInvariant()}";
        return $"\"Item_name{number}\":\"{name}\",\"Item_count{number}\":\"{count}\"";
    }

    /// <summary>
    /// The specific kinds come first because their names carry an id or a slot, which the reward
    /// type alone doesn't have.
    /// </summary>
    static string? NameOf(IRewardInfo item) => item switch
    {
        ISpecificCardUpgradeRewardInfo shards => $"card_upgrade_{shards.GetSkillCardId()}",
        ISpecificGearRewardInfo gear => $"gear_{gear.GetGearDefinitionId()}",
        ISpecificDesignsRewardInfo designs => $"designs_{designs.GetGearSlotType()}",
        _ => item.GetRewardType() switch
        {
            ERewardType.Coins => "coins",
            ERewardType.Diamonds => "diamonds",
            ERewardType.PetEggs => "pet_eggs",
            ERewardType.PetFood => "pet_food",
            ERewardType.EverStones => "everstones",
            ERewardType.SpiritStones => "spirit_stones",
            ERewardType.HeroTokens => "hero_tokens",
            _ => null,
        },
    };
}

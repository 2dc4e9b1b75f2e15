/*
 * Rolls the contents of one bundle. GenerateRandomRarityAmounts draws a rarity per shard, groups
 * equal ones into stacks and splits the large stacks; GenerateRewards then turns each stack into a
 * reward for a random card of that rarity.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Rewards;
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.CardUpgrades;

public sealed class CardUpgradePackServiceItem(ICardUpgradePackDefinition definition, ICardUpgradePackConfig config,
    Lazy<IRewardsService> rewards, IRandom random) : ICardUpgradePackServiceItem
{
    const int MostStacks = 6;

    public ICardUpgradePackDefinition GetCardUpgradePackDefinition() => definition;
    public ICardUpgradePackConfig GetCardUpgradePackConfig() => config;

    public IReadOnlyList<IReward> GenerateRewards(string heroID) =>
    [
        .. GenerateRandomRarityAmounts()
            .Select(stack => rewards.Value.CreateSpecificRarityRandomCardUpgradeReward(stack.SkillCardRarity, heroID, stack.Amount)),
    ];

    /// <summary>One roll: stacks of shards, the common ones first.</summary>
    public List<CardUpgradeRarityAmount> GenerateRandomRarityAmounts()
    {
        // Empty draws are null and OfType drops them, so the stacks may add up to less than
        // CardsAmount.
        var stacks = Enumerable.Range(0, config.CardsAmount).Select(_ => DrawRarity()).OfType<ISkillRarityData>().GroupBy(rarity => rarity)
            .Select(drawn => new CardUpgradeRarityAmount(drawn.Key, drawn.Count())).ToList();
        SplitHighAmount(stacks);
        // Splitting a stack of 1 leaves a stack of 0, which is removed here.
        return [.. stacks.Where(stack => stack.Amount > 0).OrderBy(stack => stack.SkillCardRarity.GetRarityType())];
    }

    ISkillRarityData? DrawRarity()
    {
        float roll = random.Next(100);
        foreach (var share in config.RarityShares)
        {
            // Shares are laid end to end. With 70, 25 and 3, a roll of 80 passes the first, leaves
            // 10 and lands in the second; 99 passes all three and draws nothing.
            if (roll < share.Share) return share.SkillCardRarity;
            roll -= share.Share;
        }

        return null;
    }

    // Every stack goes to one card, so halving the large ones spreads a bundle over more cards.
    void SplitHighAmount(List<CardUpgradeRarityAmount> stacks)
    {
        var high = stacks.Find(stack => stack.Amount > stacks.Count / 3f);
        // The first split has a low bar, a third of the stack count; later ones need more than
        // half of CardsAmount. A single stack of 10 becomes 5 and 5 and stops there. The stack
        // limit also ends the loop when CardsAmount is 1.
        while (high != null && stacks.Count < MostStacks)
        {
            // Rounds down, so 7 becomes 4 and 3 and no shard is lost.
            var half = high.Amount / 2;
            high.Amount -= half;
            stacks.Add(new CardUpgradeRarityAmount(high.SkillCardRarity, half));
            high = stacks.Find(stack => stack.Amount > config.CardsAmount / 2f);
        }
    }
}

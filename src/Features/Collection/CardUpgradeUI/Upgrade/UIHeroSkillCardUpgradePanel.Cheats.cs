/*
 * Lets developers change the shards, jokers and level of the open card. Every button runs through
 * Cheat, which redraws the panel after the change.
 */
using Brimvale.Common.Jokers;

namespace Brimvale.UI.CardUpgrades;

public sealed partial class UIHeroSkillCardUpgradePanel
{
    void DEBUG_BUTTON() => Cheat(() => Card.AddShards(9000));
    void DEBUG_OneLevel() => Cheat(() => Card.AddShards(Card.GetShardsRequiredForLevelUp(CurrentLevel)));
    void DEBUG_FillJokers() => Cheat(() => SetAllJokers(long.MaxValue));
    void DEBUG_EmptyJokers() => Cheat(() => SetAllJokers(0));
    void DEGUG_MaxLevel() => Cheat(() => Card.SetLevel(Card.GetMaxLevel()));
    /// <summary>
    /// Stops at the top: from 8 of 10 it goes to 10, not 13.
    /// </summary>
    void DEBUG_PlusFiveLevel() => Cheat(() => Card.SetLevel(Math.Min(CurrentLevel + 5, Card.GetMaxLevel())));
    void DEBUG_Reset() => Cheat(() => Card.SetLevel(0));

    void SetAllJokers(long amount)
    {
        foreach (var type in Enum.GetValues<JokerType>()) _jokers.SetAmount(type, amount);
    }

    void Cheat(Action change)
    {
        change();
        // Goes first because it returns to step 0, the step that RefreshDiscount then reads.
        RefreshCardVisuals();
        RefreshDiscount();
    }
}

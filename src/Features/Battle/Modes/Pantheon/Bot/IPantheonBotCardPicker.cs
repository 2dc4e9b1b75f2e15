using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Decides for a lane that nobody plays, and judges offers for one that somebody does.</summary>
public interface IPantheonBotCardPicker
{
    /// <param name="heroHealthPercent">From 0 to 1.</param>
    PantheonBotCardPickResult PickCard(SkillSelectionData skillSelectionData, bool isHeroCardsSelection, float heroHealthPercent,
        int waveNumber, int playerEnergy, int opponentEnergy, bool isBotLane, IReadOnlyCollection<string> acquiredSkillCardIds,
        Func<ISkillCardDefinition, bool> isSkillCardAffordable, Func<ISkillCardDefinition, int> getSkillCardPrice);

    /// <summary>How good an offer is as a whole.</summary>
    float EvaluateCardsScore(IReadOnlyList<ISkillCardDefinition> cards, bool isBotLane, Func<ISkillCardDefinition, int> getSkillCardPrice);

    /// <summary>Remembers what the lane bought last; none for nothing.</summary>
    void RegisterPickedHexCardGroup(ISkillCardDefinition? card);
}

/// <summary>Kinds of hex cards that a bot does not like to buy twice running.</summary>
public enum PantheonBotHexCardGroup { None = 0, TroopManipulation = 1, TroopBuff = 2, Other = 3 }

/// <param name="BuySkillsData">Without cards the bot saves up.</param>
public readonly record struct PantheonBotCardPickResult(BuySkillsData BuySkillsData, PantheonBotHexCardGroup PickedHexGroup);

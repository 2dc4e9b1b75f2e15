using System.Collections;
using Brimvale.Common.Cheats;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Stages;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

// Where a chapter without a player differs from one with a player: nothing waits, and nothing is shown but the fight.

public sealed class AutoBattleStartState(IHeroDecksService decks) : BattleStartState
{
    protected override void OpenBattlePanel() { }

    protected override void PrepareGear(UnitBehaviour hero) { }

    // All his cards, unlocked or not, since the hero is what is measured.
    protected override IReadOnlyList<ISkillCardDefinition> GetHeroSkillCards() =>
        decks.GetSkillCardsForHeroDefinition(Battle.GetPlayerUnitWithStats().UnitDefinitionId, CardStatus.Locked);
}

/// <summary>The enemies come to the heroes, at once.</summary>
public sealed class RunningInstantState : RunningState
{
    protected override IEnumerator RunTowardsSubWave(SubWaveInfo subwave)
    {
        var spawning = SpawnEnemies(subwave, enemy => enemy.Transform.Position = enemy.SpawnPointPosition);
        yield return spawning;
        ScaleEnemies(spawning.Result);
    }
}

/// <summary>Takes a card by the script's rule, at the start and between the waves alike.</summary>
public sealed class SelectSkillInstantState(IAutoBattlerService autoBattler, IHeroDecksService decks) : SelectSkillState
{
    protected override bool ForcesTakeAll => false;

    protected override IReadOnlyList<ISkillCardDefinition> GetHeroSkillCards() =>
        decks.GetSkillCardsForHeroDefinition(Battle.GetPlayerUnitWithStats().UnitDefinitionId, CardStatus.Locked);

    protected override IEnumerator Select(SkillSelectionData offer, bool isExtra)
    {
        if (offer.Skills.Count > 0) Skills.BuySkills(SelectSkill(offer, autoBattler.GetSkillSelectionPolicy(), isExtra));
        yield break;
    }

    BuySkillsData SelectSkill(SkillSelectionData offer, int policy, bool isExtra)
    {
        if (policy != 0)
        {
            var cheapest = offer.Skills.MinBy(Skills.GetSkillCardPrice)!;
            return new BuySkillsData([cheapest], Math.Min(Skills.GetSkillCardPrice(cheapest), Skills.ExperienceBalls), false, isExtra);
        }

        // What can't be paid is taken as if for a video.
        if (offer.IsSelectingAllSkillsForRv)
        {
            Battle.SetAllSkillsForRVUsedCount(Battle.GetAllSkillsForRVUsedCount() + 1);
            return new BuySkillsData(offer.Skills, 0, false, isExtra);
        }
        var dearest = offer.Skills.MaxBy(Skills.GetSkillCardPrice)!;
        return new BuySkillsData([dearest], Skills.IsSkillCardAffordable(dearest) ? Skills.GetSkillCardPrice(dearest) : 0, false, isExtra);
    }
}

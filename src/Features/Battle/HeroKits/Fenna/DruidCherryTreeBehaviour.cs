/*
 * Settles once, for a new ent, how many balls it drops on death. The talent gives a weighted roll
 * of four to six and a second stat adds a fixed number; the sum is written to the ent and passed
 * to its visuals, if it has any.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Fenna;

/// <summary>Hangs balls into each new ent, which it drops when it falls.</summary>
public sealed class DruidCherryTreeBehaviour : UnitActionBehaviour
{
    const int FewestBalls = 4;

    // The weights of four, five and six balls.
    float _chanceToDropOneBall = 40;
    float _chanceToDropTwoBalls = 35;
    float _chanceToDropThreeBalls = 25;

    public void TryAddDropBallsOnEntDeath(UnitBehaviour ent)
    {
        var orchard = Unit.GetStat(SA.DruidCherryTree) > 0 ? GetRandomAmountBallsFromTalentCherryTree() : 0;
        var balls = orchard + (int)Unit.GetStat(SA.DruidDropBallsFromEntsAmount);
        ent.SetStat(SA.PlayerUnitExperienceDropOnDeath, balls);
        ent.GetComponentInChildren<DruidCherryTreeVisualsBehaviour>()?.InitializeAmountOfBallsOnTree(balls);
        ent.GetAttackable().OnDeath += _ => Unit.FlashCards(SA.DruidDropBallsFromEntsAmount);
    }

    int GetRandomAmountBallsFromTalentCherryTree()
    {
        // The range is the sum of the weights, so they needn't make 100. With 40, 35 and 25 a roll
        // of 39 gives four balls, 40 gives five and 75 gives six.
        var roll = World.Random.Range(0, _chanceToDropOneBall + _chanceToDropTwoBalls + _chanceToDropThreeBalls);
        return FewestBalls + (roll < _chanceToDropOneBall ? 0 : roll < _chanceToDropOneBall + _chanceToDropTwoBalls ? 1 : 2);
    }
}

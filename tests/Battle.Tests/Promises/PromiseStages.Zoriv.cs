/*
 * Measures Zoriv's skeletons and curses. Most skeleton stages play no rounds: they raise warriors
 * or a giant directly and read their stats, divided by a fixed base where the text shows a share.
 * The other stages play a turn or a round with the needed chance forced, then look at the foe or
 * the damage.
 */
using static Brimvale.Battle.Tests.CardTrials;

namespace Brimvale.Battle.Tests.Promises;

static partial class PromiseStages
{
    static Dictionary<string, PromiseStage> Zoriv => new()
    {
        ["ZorivSummonSkeletonWarriors"] = new(table => Raise(table, 9).Count, Rounds: 0),
        ["ZorivSpawnSkeletonFromOneTargetAmount"] = new(table => Raise(table, 1).Count, "ZorivSummonSkeletonWarriors 9", Rounds: 0),
        ["ZorivSkeletonWarriorsDamage"] = new(table => (double)Raise(table, 1)[0].GetStat(SA.Attack) / 450, Rounds: 0),
        ["ZorivSkeletonReviveTemporaryDamageIncrease"] = new(table =>
        {
            // Read before the warrior falls, as the base that its attack after the revival is
            // compared with.
            var attack = Raise(table, 1)[0].GetStat(SA.Attack);
            // The huge damage is there to kill the warrior in one hit, so that it can rise again.
            Hit(table, Foe(table), Companion(table), 1e9f);
            table.Arena.Turn(table.Hero, times: 2);
            // The first companion counts: an attack of 450 that has become 585 gives 1.3. With no
            // companion left the result is 0, which shows up as a wrong number and not as an
            // exception.
            return table.Arena.CompanionsOf(table.Hero) is [var risen, ..] ? (double)(risen.GetStat(SA.Attack) / attack) : 0;
        }, "ZorivSkeletonRevive 1", Rounds: 0),
        ["ZorivSkeletonWarriorsHitPoints"] = new(table => (double)Raise(table, 1)[0].GetStat(SA.Health), Rounds: 0),
        ["ZorivSkeletonWarriorsMoveSpeed"] = new(table => (double)Raise(table, 1)[0].GetStat(SA.MovementSpeed), Rounds: 0),
        ["ZorivSkeletonWarriorsLifesteal"] = new(table => (double)Raise(table, 1)[0].GetStat(SA.LifeSteal) / 100, Rounds: 0),
        ["ZorivBigSkeletonATKIncrease"] = new(table => (double)Giant(table).GetStat(SA.Attack) / 1500, Rounds: 0),
        ["ZorivBigSkeletonHPIncrease"] = new(table => (double)Giant(table).GetStat(SA.Health), Rounds: 0),
        ["CurseChance"] = new(table => EachTurn(table, () => table.Arena.Units.EnemyUnits.ForEach(foe =>
            foe.UnitEffectsBehaviour.RemoveAllEffects())), "SoulDrainChance 0", Rounds: 0),
        ["CurseReduceDamage"] = new(table =>
        {
            // The curse has to land before the attack is read. The formula takes 10 as the foe's
            // attack without it, so 8 left means a reduction of 0.2.
            table.Arena.Turn(table.Hero);
            return 1 - (double)Foe(table).GetAttack() / 10;
        }, "CurseChance 100", Rounds: 0),
        ["SoulDrainDamage"] = new(Stats: "SoulDrainChance 100"),
        ["RainOfDestructionDamage"] = new(table => Damage(Casts(table)) / 1000, "RainOfDestructionChance 100,SoulDrainChance 0",
            Count: 1, Rounds: 1),
    };
}

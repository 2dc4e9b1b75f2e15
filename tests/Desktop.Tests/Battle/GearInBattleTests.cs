/*
 * Runs whole battles to see gear passives and ball rewards take effect. One test equips a full
 * set, collects the passive effects found on the hero and plays until each has counted a firing or
 * the battle is over. It relies on MakeRareThingsHappen, which changes stats and hooks battle
 * events so that rare triggers come up in time. The other test raises a stat during a fight and
 * measures the change in the hand when the wave ends.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Numbers;
using Brimvale.Features.Battle;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.GearPassives;
using Brimvale.Features.Battle.Units;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Desktop.Tests.Battle;

/// <summary>The five S-grade sets, fully enhanced, in the whole game.</summary>
public sealed class GearInBattleTests
{
    /// <summary>
    /// Five sets with three heroes each give fifteen battles.
    /// </summary>
    public static MatrixTheoryData<string, string> SetsOnHeroes =>
        new(["quarry", "heron", "briar", "abbey", "hive"], ["Hald", "Woodie", "Zoriv"]);

    [Theory]
    [MemberData(nameof(SetsOnHeroes))]
    public void EveryPassiveOfASetFiresInABattle(string set, string hero)
    {
        using var game = new TestGame().InChapter(30, hero: hero, gear: $"{set}+3:legendary");
        using var player = new AutoPlayer(game);
        var effects = Hero(game)!.GetComponentsInChildren<SGearPassiveEffectBase>();
        // An empty list would satisfy TrueForAll at once, so the count is checked before the play
        // begins.
        Assert.InRange(effects.Count, 18, 20);

        player.PlayUntil<FightState>();
        MakeRareThingsHappen(game, Hero(game)!);

        // Stopping at the result too lets a passive that never fired be named by the assertion
        // below.
        player.PlayUntil(() => effects.TrueForAll(effect => effect.FiredCount > 0) || player.State is ResultState);

        Assert.Empty(effects.Where(effect => effect.FiredCount == 0).Select(effect => $"{effect.Id} {effect.DefinitionId}"));
    }

    [Fact]
    public void ABallThatGearEarnsInAFightIsInTheHandOnTheNextBoard()
    {
        using var game = new TestGame().InChapter(4);
        using var player = new AutoPlayer(game);
        player.PlayUntil<FightState>();
        var hand = game.Get<BallsGameplayBehaviour>().GetBallsSpawner();
        // Minus one means that no wave has ended yet. Zero would be a real count, and the wait
        // below accepts it, so that earning nothing fails the comparison and does not prolong the
        // wait.
        var (events, earned) = (game.Get<InGameEventsContainer>(), -1);
        var before = hand.RemainingBalls;
        events.OnEndWaveBattle += () => earned = hand.RemainingBalls - before;
        // The count starts anew with each wave or sub-wave, which keeps balls thrown or earned
        // earlier out of the difference.
        events.OnWaveOrSubWaveStart += () => before = hand.RemainingBalls;

        Hero(game)!.Stats.AddModifier(SA.XPOnStartForNextRound, 2, StatModType.Flat);
        player.PlayUntil(() => earned >= 0);

        Assert.Equal(2, earned);
    }

    // He dodges, picks twice, takes critical and deadly hits that he just survives, and once falls and gets up to face a lone enemy.
    static void MakeRareThingsHappen(TestGame game, UnitBehaviour hero)
    {
        var (self, events, battle) = (hero.GetAttackable(), game.Get<InGameEventsContainer>(), game.Get<IMainChaptersBattleService>());
        foreach (var stat in new[] { SA.Evasion, SA.CritChance, SA.MultiAttackChance, SA.ExtraSkillSelectChance })
            hero.Stats.AddModifier(stat, 25, StatModType.Flat);
        // A weaker attack draws the fights out and gives the passives more turns in which to fire.
        hero.Stats.AddModifier(SA.Attack, -60, StatModType.PercentMult);
        hero.Stats.AddModifier(SA.InstaKillChance, 5, StatModType.Flat);
        hero.SetStat(SA.ExtraLifeFromDefenderSet, 1);
        hero.SetStat(SA.ExtraLifeFromDefenderSetHealthPercent, 10);

        // With 1000 maximum and 300 current health the cap is 290, so a hit of 500 becomes 290 and
        // leaves 10. A hit of 50 stays 50, and at 10 health or less the damage becomes 0.
        self.OnBeforeTakeDamage += hit => hit.Damage = BigFloat.Clamp(self.GetHealth() - self.GetMaxHealth() / 100, 0, hit.Damage);
        events.OnWaveOrSubWaveStart += () =>
        {
            var enemies = game.Get<AttackablesContainer>().AliveEnemyAttackables;
            if (battle.GetWaveIndex() > 3 && enemies is [var first, ..]) StrikeHard(first);
            // On wave index 3 he is killed only while he still has the extra life, since a death
            // without one would end the battle.
            if (battle.GetWaveIndex() != 3 || hero.GetStat(SA.ExtraLifeFromDefenderSet) <= 0) return;

            // The copy made by ToList keeps the deaths from disturbing the list while it is
            // walked.
            enemies.Skip(1).ToList().ForEach(enemy => enemy.Die(false));
            self.Die(true);
        };

        // Marks the enemy as both melee and ranged, so that one hit can serve passives that ask
        // for either, and deals nine times the hero's maximum health as a critical hit. He
        // outlives it through the damage cap set above.
        void StrikeHard(AttackableBehaviour enemy)
        {
            enemy.StatsContainer.SetAttribute(SA.IsMelee, 1);
            enemy.StatsContainer.SetAttribute(SA.IsRanged, 1);
            var hit = game.Get<DamageInstance.Factory>().Create(enemy, self, self.GetMaxHealth() * 9);
            hit.IsCrit = true;
            hit.ResolveDamage();
        }
    }

    /// <summary>
    /// Gives null while there is no units container or it holds no player unit.
    /// </summary>
    static UnitBehaviour? Hero(TestGame game) => game.World.Find<UnitsContainer>()?.PlayerUnits.FirstOrDefault();
}

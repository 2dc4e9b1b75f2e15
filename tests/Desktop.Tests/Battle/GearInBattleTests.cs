using Brimvale.Common.Campaign;
using Brimvale.Common.MetaStats;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.GearPassives;
using Brimvale.Features.Battle.Units;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Desktop.Tests.Battle;

/// <summary>The five S-grade sets, fully enhanced, in the whole game.</summary>
public sealed class GearInBattleTests
{
    public static TheoryData<string> Sets => ["quarry", "heron", "briar", "abbey", "hive"];

    public static MatrixTheoryData<string, string> SetsOnHeroes => new(["quarry", "heron", "briar", "abbey", "hive"], ["Hald", "Woodie", "Zoriv"]);

    [Theory]
    [MemberData(nameof(SetsOnHeroes))]
    public void EveryPassiveOfASetFiresInABattle(string set, string hero)
    {
        using var game = new TestGame().InChapter(30, hero: hero, gear: $"{set}+3:legendary");
        using var player = new AutoPlayer(game);
        var effects = Hero(game)!.GetComponentsInChildren<SGearPassiveEffectBase>();
        Assert.InRange(effects.Count, 18, 20);

        // What is rare in a chapter is made sure of: he is nearly felled, dodges, picks twice and meets critical hits.
        player.PlayUntil<FightState>();
        foreach (var stat in new[] { SA.Evasion, SA.CritChance, SA.MultiAttackChance, SA.ExtraSkillSelectChance, SA.InstaKillChance })
            Hero(game)!.Stats.AddModifier(stat, 35, StatModType.Flat);
        var (self, events) = (Hero(game)!.GetAttackable(), game.Get<Features.Battle.InGameEventsContainer>());
        events.OnBeforeDamageInstanceResolved += hit => hit.WillBeCrit |= hit.Target == self;
        events.OnWaveOrSubWaveStart += () =>
        {
            if (game.Get<IMainChaptersBattleService>().GetWaveIndex() == 3 && self.GetStat(SA.ExtraLifeFromDefenderSet) > 0) self.Die(true);
            else self.AdjustCurrentHealthSilently(self.GetMaxHealth());
        };
        self.OnBeforeTakeDamage += hit => hit.Damage = Common.Numbers.BigFloat.Min(hit.Damage, self.GetHealth() / 3);
        player.PlayChapter();

        Assert.Equal("", string.Join(", ", effects.Where(effect => effect.FiredCount == 0).Select(effect => $"{effect.Id} {effect.DefinitionId}")));
    }

    [Theory]
    [MemberData(nameof(Sets))]
    public void AHeroWhoQuitsHasNeitherMoreNorFewerBonuses(string set)
    {
        using var folder = new TemporaryFolder();
        string before;
        using (var first = new TestGame(dataFolder: folder.Path).InChapter(6, gear: $"{set}+3:legendary"))
        {
            using var player = new AutoPlayer(first);
            player.PlayUntil<SelectSkillState>(wave: 4);
            first.World.Run(1);
            before = Describe(first);
        }

        using var game = new TestGame(dataFolder: folder.Path).Loaded();
        using var resumed = new AutoPlayer(game);
        game.Player.PressWhenReady("resume");
        game.RunUntil(() => Hero(game) != null && resumed.State is SelectSkillState);
        game.World.Run(1);
        Assert.Equal(before, Describe(game));
    }

    [Fact]
    public void ABallThatGearEarnsInAFightIsInTheHandOnTheNextBoard()
    {
        using var game = new TestGame().InChapter(4);
        using var player = new AutoPlayer(game);
        player.PlayUntil<FightState>();
        var hand = game.Get<BallsGameplayBehaviour>().GetBallsSpawner();
        var (events, earned) = (game.Get<Features.Battle.InGameEventsContainer>(), -1);
        var before = hand.RemainingBalls;
        events.OnEndWaveBattle += () => earned = hand.RemainingBalls - before;
        events.OnWaveOrSubWaveStart += () => before = hand.RemainingBalls;

        Hero(game)!.Stats.AddModifier(SA.XPOnStartForNextRound, 2, StatModType.Flat);
        player.PlayUntil(() => earned >= 0);

        Assert.Equal(2, earned);
    }

    static UnitBehaviour? Hero(TestGame game) => game.World.Find<UnitsContainer>()?.PlayerUnits.FirstOrDefault();

    static string Describe(TestGame game) => string.Join('\n', Hero(game)!.Stats.Stats
        .SelectMany(stat => stat.StatModifiers.Select(modifier => $"{stat.Id} {modifier.Value} {modifier.SourceID}")).Order());
}

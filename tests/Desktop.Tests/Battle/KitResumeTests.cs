/*
 * Takes a hero with something built up in battle, closes the game, loads the same folder in a new
 * one and compares. The first test gives him stats that make his kit leave a lasting state, and
 * compares the text that Describe makes of him between waves. The second buys his equipped cards
 * and puts a foreign modifier on him, then expects the card passives to return and the modifier to
 * be gone.
 */
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.MetaStats;
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.EnemySkills;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.HeroKits.Hald;
using Brimvale.Features.Battle.HeroKits.Nova;
using Brimvale.Features.Battle.Units;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Desktop.Tests.Battle;

/// <summary>What a kit carries from wave to wave comes through the real saves.</summary>
public sealed class KitResumeTests
{
    /// <summary>
    /// The second value lists stats as name and number, separated by a comma and a space. The third
    /// is a piece of text that Describe must contain before the game is closed.
    /// </summary>
    [Theory]
    [InlineData("Hald", "BarbarianRageAttackDuration 99", "raging True")]
    [InlineData("Nova", "NovaFrostArmorChance 100, NovaFrostArmorDuration 9", "frost-armour")]
    [InlineData("Suna", "SunnaFireShieldChance 100, SunnaFireShieldHitAmount 9", "fire-shield")]
    public void AHeroWhoQuitsBetweenWavesHasNeitherMoreNorLess(string hero, string stats, string carried)
    {
        using var folder = new TemporaryFolder();
        string before;
        using (var first = new TestGame(dataFolder: folder.Path).InChapter(4, hero: hero))
        {
            using var player = new AutoPlayer(first);
            player.PlayUntil<FightState>();
            // The stats are set once the fight has begun, and he then earns the state by fighting
            // on to the next board.
            foreach (var stat in stats.Split(", ").Select(Common.Units.BaseStatAttributeValue.Parse))
                Hero(first)!.SetStat(stat.Attribute, stat.Value);

            player.PlayUntil<ThrowBallsState>();
            before = Describe(Hero(first)!);
            // Without this, two descriptions that both lack the state would be equal and prove
            // nothing.
            Assert.Contains(carried, before);
        }

        using var game = new TestGame(dataFolder: folder.Path).Loaded();
        game.Player.PressWhenReady("resume");
        // The hero does not exist until the battle scene is built. He is described as soon as he
        // appears, before further play can change him.
        game.RunUntil(() => Hero(game) != null);
        Assert.Equal(before, Describe(Hero(game)!));
    }

    [Fact]
    public void HisCardsWorkOnAndAnEnemysSpellDoesNot()
    {
        const string Spell = $"{nameof(UnitEnemyHeroStatAuraBehaviour)}_1";
        using var folder = new TemporaryFolder();
        int passives;
        using (var first = new TestGame(dataFolder: folder.Path).InChapter(4, hero: "Rogue"))
        {
            using var player = new AutoPlayer(first);
            player.PlayUntil<ThrowBallsState>();
            var hero = Hero(first)!;
            var deck = first.Get<IHeroDecksService>()
                .GetSkillCardsForHeroDefinition(hero.UnitCardWithStats.UnitDefinitionId, CardStatus.Equipped);
            first.Get<PlayerSkills>().BuySkills(new BuySkillsData(deck, BallsToPay: 0));
            // Stands in for an enemy's aura by using a source ID built from the aura's class name,
            // so no such enemy has to be met.
            hero.Stats.AddModifier(SA.Defense, -50, StatModType.PercentAdd, Spell);
            passives = CountPassives(hero);
            player.PlayUntil<SelectSkillState>();
        }

        using var game = new TestGame(dataFolder: folder.Path).Loaded();
        game.Player.PressWhenReady("resume");
        using var goingOn = new AutoPlayer(game);
        goingOn.PlayUntil<SelectSkillState>();
        // Guards against a deck without passives, for which zero would equal zero.
        Assert.True(passives > 0);
        Assert.Equal(passives, CountPassives(Hero(game)!));
        Assert.DoesNotContain(Hero(game)!.Stats.GetStat(SA.Defense).StatModifiers, modifier => modifier.SourceID == Spell);

        static int CountPassives(UnitBehaviour hero) => hero.GetComponentsInChildren<SkillCardPassiveSourceMarker>().Count;
    }

    static UnitBehaviour? Hero(TestGame game) => game.World.Find<UnitsContainer>()?.PlayerUnits.FirstOrDefault();

    /// <summary>
    /// Puts stats, effects with their stacks, and two kit counters into one line. A hero without
    /// the rage component adds an empty entry, and one without ice shards adds "shards" with no
    /// number, so the same method serves each hero.
    /// </summary>
    static string Describe(UnitBehaviour hero) => string.Join(", ",
    [
        .. new StatAttribute[] { SA.Attack, SA.Defense, SA.CritChance, SA.LifeSteal }.Select(stat => $"{hero.GetStat(stat)}"),
        .. hero.UnitEffectsBehaviour.Effects.Select(effect => $"{effect.EffectType} {effect.StackCount} of {effect.MaxStackCount}"),
        hero.GetComponent<BarbarianUnitMeleeAutoAttack>() is { } rage ? $"raging {rage.IsInRage} after {rage.RageAttacksDone}" : "",
        $"shards {hero.GetComponent<IceShardsAttackAction>()?.ShardCount}",
    ]);
}

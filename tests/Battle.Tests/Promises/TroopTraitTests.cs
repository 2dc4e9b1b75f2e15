/*
 * Plays out the numbers promised in troop trait texts and checks that a fight yields them. The
 * test gathers the numbers from the definition library, looks up the readings by the text's key
 * and compares the two in order. A reading works on a fresh Field, which holds the troop, a sturdy
 * hero and both purses, and returns a share, a chance or a count. A trait whose text holds a
 * number therefore needs an entry in Readings.
 */
using Brimvale.Battle.Tests.EnemySkills;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Battle.EnemySkills;

namespace Brimvale.Battle.Tests.Promises;

/// <summary>What the barracks tell of a troop is what it does in a fight.</summary>
public sealed class TroopTraitTests
{
    /// <summary>How the numbers of a trait are read, by its text.</summary>
    static readonly Dictionary<string, Func<Field, float>[]> Readings = new()
    {
        ["league.trait.pack"] = [field =>
        {
            field.Ally();
            // The ally has to stand there before the attack is read. Half of the gain is reported:
            // a troop at 1.2 times its own attack reads as 0.1.
            return (field.Troop.Value(SA.Attack) / (float)field.Own.Attack - 1) / 2;
        }],
        ["league.trait.poison"] = [field => Often(() =>
        {
            // Poison left by an earlier strike would count again, so it is cleared before the next
            // of the 4000 tries. 1180 poisonings give 5.9, rounded to 6, and so a chance of 0.3.
            field.Hero.UnitEffectsBehaviour.RemoveAllEffects();
            field.Strike();
            return field.Hero.GetAttackable().HasStatusEffect("poison");
        })],
        ["league.trait.pilfer"] = [field => field.EarnedBy(field.Strike) + field.EarnedBy(field.Strike)],
        ["league.trait.dig"] = [field => Often(() => field.EarnedBy(field.Strike) > 0),
            field => Enumerable.Range(0, 99).Max(_ => field.EarnedBy(field.Strike))],
        ["league.trait.riches"] = [field => field.GainOf(field.Ally(), SA.Attack, () => field.Purses.Enemy.ExperienceBalls = 5) / 5],
        ["league.trait.heal"] = [field =>
        {
            var ally = field.Ally("CurrentHealth 50");
            field.Arena.Turn(field.Troop);
            return ally.Health() / 100 - 0.5f;
        }],
        ["league.trait.rust"] = [field => -field.GainOf(field.Hero, SA.Defense, field.Strike)],
        ["league.trait.dazzle"] = [field => (100 - field.Hero.Value(SA.Accuracy)) / 100],
        ["league.trait.cover"] = [field => 1 - (float)field.Arena.Hit(field.Hero, field.Ally(), 10).Damage / 10],
        ["league.trait.grow"] = [field => field.GainOf(field.Troop, SA.Attack, () => field.Arena.Turn(field.Troop))],
        ["league.trait.avenge"] = [field =>
        {
            // The ally joins before GainOf takes its first value, so the gain covers its death and
            // not its arrival.
            var ally = field.Ally();
            return field.GainOf(field.Troop, SA.Attack, () => ally.GetAttackable().Die(true));
        }],
        ["league.trait.summon"] = [field => field.Called(turns: 2), field => field.Called(turns: 9)],
        ["league.trait.sore"] = [field => field.GainOf(field.Troop, SA.Attack, () => field.Arena.Hit(field.Hero, field.Troop, 1))],
        ["league.trait.thorns"] = [field =>
        {
            field.Arena.Hit(field.Hero, field.Troop, 50);
            // The hero began with 1000 health, so 10 lost to a blow of 50 reads as 0.2.
            return (1000 - field.Hero.Health()) / 50;
        }],
    };

    [Fact]
    public void TroopsDoWhatTheirTraitsSay()
    {
        using var arena = new Arena();
        var traits =
            from troop in arena.Get<DefinitionLibrary>().All<PantheonUnitDefinition>()
            from trait in troop.SkillDescriptionEntries
            let promised = PromisedNumber.Read((texts, _) => trait.GenerateDescription(texts)).ToList()
            where promised.Count > 0
            select (troop, trait.DescriptionTemplate.Key, promised);
        // Promises and readings are paired by position, and a differing count fails too. A promise
        // of 0.1 accepts 0.101 but not 0.103.
        Assert.All(traits.ToList(), each => Assert.Equal(each.promised, Readings[each.Key].Select(read =>
        {
            using var field = new Field(each.troop);
            return read(field);
        }), (promised, measured) => Math.Abs(promised - measured) < 0.002f));
    }

    // To the next twentieth, so that the dice don't matter.
    static float Often(Func<bool> happens) => MathF.Round(Enumerable.Range(0, 4000).Count(_ => happens()) / 200f) / 20;

    /// <summary>A troop as a match sends it, and an idle hero.</summary>
    sealed class Field : IDisposable
    {
        /// <summary>
        /// Purses is filled by its initializer before this body runs, so the arena can bind it
        /// while it is being built.
        /// </summary>
        public Field(PantheonUnitDefinition troop)
        {
            Arena = new Arena(install: scene => scene.BindInstance<IExperienceBallsSidesProvider>(Purses));
            Hero = Arena.Hero("Health 1000, Defense 1000", basedOn: "hero");
            Own = troop.UnitBaseStats;
            var fighter = troop.GetUnitDefinitionAsync().Result!;
            Assert.True(fighter.TryGetUnitPrefab(out var template));
            var stats = new RuntimeStatsContainer(UnitSpawnerBehaviour.CreateStatsList(Own, troop.UnitGradeType));
            Troop = Arena.Spawner.SpawnUnit(template, new UnitWithStats(troop.Id, stats), fighter, UnitType.Enemy,
                troop.UnitAttackType);
        }

        public Purses Purses { get; } = new();
        public Arena Arena { get; }
        public UnitBehaviour Hero { get; }
        public UnitBehaviour Troop { get; }
        public BaseStats Own { get; }

        public void Dispose() => Arena.Dispose();

        public UnitBehaviour Ally(string stats = "") => Arena.Enemy(stats, at: Troop.Transform.Position, basedOn: "enemy");

        /// <summary>
        /// Restoring the hero's health first lets thousands of strikes follow one another without
        /// wearing him down.
        /// </summary>
        public void Strike()
        {
            Hero.SetStat(SA.CurrentHealth, 1000);
            Arena.Hit(Troop, Hero, 1);
        }

        /// <summary>
        /// Gives the change as a share of the old value: 100 to 110 is 0.1, and 100 to 90 is -0.1.
        /// The stat must not start at zero, because it is the divisor.
        /// </summary>
        public float GainOf(UnitBehaviour unit, StatAttribute stat, Action act)
        {
            var before = unit.GetStat(stat);
            act();
            return (float)(unit.GetStat(stat) / before) - 1;
        }

        /// <summary>
        /// Both purses are reset first, so calls don't add up and the player has 10 balls to lose.
        /// </summary>
        public float EarnedBy(Action act)
        {
            Purses.Player.ExperienceBalls = 10;
            var before = Purses.Enemy.ExperienceBalls = 0;
            act();
            return Purses.Enemy.ExperienceBalls - before;
        }

        public float Called(int turns)
        {
            Arena.Turn(Troop, turns);
            // The troop itself is among the enemy units and is taken off the count.
            return Arena.Units.EnemyUnits.Count - 1;
        }
    }
}

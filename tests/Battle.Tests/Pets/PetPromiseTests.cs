/*
 * Compares the numbers in each pet's skill text with what the pet does in a fight. PromisedNumber
 * turns a skill at a given level into modifiers and texts, and the texts into promises. Measure
 * chooses a reading for a promise by the last part of its stat's name and takes it from the turn
 * log that Play returns. Play builds a fresh arena for every fight, so no fight leaves traces in
 * the next, while the _arena field only looks up definitions. A stat that Measure has no case for
 * throws instead of passing unmeasured.
 */
using System.Globalization;
using Brimvale.Battle.Tests.Promises;
using Brimvale.Common.Pets;
using Brimvale.Engine.Definitions;

namespace Brimvale.Battle.Tests.Pets;

/// <summary>What the text of a pet's skill promises, at its first and at its last step, is what it does beside an idle hero.</summary>
public sealed class PetPromiseTests : IDisposable
{
    const int Turns = 12;
    /// <summary>
    /// Must match the CritChance 50 that Play gives the hero. Otherwise an idle turn would log a
    /// crit difference, no longer equal default, and be taken for the turn in which the pet acted.
    /// </summary>
    const double UsualCrit = 0.5;

    readonly Arena _arena = new();

    public static TheoryData<string, int> Skills
    {
        get
        {
            // The spread below runs the lazy query to its end before this arena is disposed.
            using var arena = new Arena();
            var pets = arena.Get<DefinitionLibrary>().All<PetDefinition>().Where(pet => !pet.IsPetActor()).Select(pet => pet.Id);
            return [.. pets.SelectMany(pet => (IEnumerable<(string, int)>)[(pet, 1), (pet, 100)])];
        }
    }

    public void Dispose() => _arena.Dispose();

    [Theory]
    [MemberData(nameof(Skills))]
    public void APetDoesWhatItsTextSays(string id, int level)
    {
        var (numbers, texts) = PromisedNumber.In(_arena.Get<DefinitionLibrary>().Get<PetDefinition>(id).GetSkill(), level);
        var promises = texts.SelectMany(text => PromisedNumber.In(new MetaStatsBonus(numbers, text)));

        // The tolerance is 0.002 plus one percent of the shown number, so a promise of 0.5 may be
        // measured up to 0.007 off.
        var wrong = promises.Select(promise => (promise, Measured: Measure(id, numbers, promise)))
            .Where(each => Math.Abs(each.Measured - each.promise.Shown) > 0.002 + each.promise.Shown * 0.01)
            .Select(each => string.Create(CultureInfo.InvariantCulture,
                $"{each.promise.Said}: {each.promise.Shown}, measured {each.Measured:0.###}"));
        Assert.True(!wrong.Any(), string.Join('\n', wrong));
    }

    double Measure(string id, List<SerializableMetaStatModifier> numbers, PromisedNumber promise)
    {
        var name = PromiseStage.Name(promise.Stat).Split('.')[^1];
        if (name == "ChanceToApply")
        {
            // As with a hero's chances: where it must be certain, and where it must never happen.
            var (always, never) = (Applied(100), Applied(0));
            // Gives exactly the shown number when the burn lands at 100 and stays away at 0.
            // Either slip moves the result by 1.
            return promise.Shown + never - (1 - always);
        }

        // One act is enough for most readings and keeps a second use out of the counts and maxima.
        // A stack limit shows only when the pet keeps acting.
        var log = Play(id, WithChance(100), acts: name.EndsWith("MaxStacks", StringComparison.Ordinal) ? Turns : 1);
        var first = log.First(turn => turn != default);
        // Each reading is brought to the unit of the text. If the first entry that isn't default
        // has index 2, the cooldown is 3. A hit is divided by the attack bonus of the same turn,
        // so 0.55 at +10% reads as 0.5. A crit gain of 0.1 reads as 0.2 where the text speaks of a
        // share of the hero's own chance.
        return name switch
        {
            "Cooldown" => log.IndexOf(first) + 1,
            "Damage" when PromiseStage.Name(promise.Stat).Contains("Dot") => log.Max(turn => turn.Dot),
            "Damage" => first.Hit / (1 + first.Attack),
            "DotStackCount" => log.Count(turn => turn.Dot > 0),
            "ShieldPercent" => first.Shield,
            "HealPercent" => log.Max(turn => turn.Healed),
            "HealRegenStackCount" => log.Count(turn => turn.Healed > 0),
            "AtkInc" => first.Attack / Stacks("AtkInc"),
            "CritInc" => first.Crit / Stacks("CritInc") / (promise.Said.Contains("of your critical chance") ? UsualCrit : 1),
            "AtkIncStackCount" => Stacks("AtkInc") > 1 ? Stacks("AtkInc") : log.Count(turn => turn.Attack > 0),
            "AtkIncMaxStacks" => log.Max(turn => turn.Attack) / first.Attack * Stacks("AtkInc"),
            "CritIncMaxStacks" => log.Max(turn => turn.Crit) / first.Crit,
            _ => throw new ArgumentException($"Say how {name} is measured."),
        };

        // Blessings that stack come several at once.
        double Stacks(string stat) => Number(stat + "MaxStacks") > 0 ? Number(stat + "StackCount") : 1;

        // Matches by the end of the name, and a stat the skill lacks counts as 0, which makes
        // Stacks fall back to 1.
        double Number(string stat) =>
            numbers.Find(number => PromiseStage.Name(number.StatAttribute).EndsWith(stat, StringComparison.Ordinal))?.Value ?? 0;

        double Applied(int chance)
        {
            return Play(id, WithChance(chance), acts: Turns).Any(turn => turn.Dot > 0) ? 1 : 0;
        }

        // Builds a new list, so the numbers shared by the other measurements stay as they were.
        List<SerializableMetaStatModifier> WithChance(int chance) => numbers.ConvertAll(number =>
            number.StatAttribute == SA.PetSkillsStats.Dot.ChanceToApply ? new(number.StatAttribute, chance) : number);
    }

    /// <summary>
    /// Logs one entry per turn, as shares: damage of the hero's attack, shield and healing of his
    /// full health. After the given number of turns in which something happened, the pet is
    /// stopped.
    /// </summary>
    List<(double Hit, double Dot, double Shield, double Healed, double Attack, double Crit, int States)> Play(string id,
        List<SerializableMetaStatModifier> numbers, int acts)
    {
        using var arena = new Arena();
        var hero = arena.Hero("Health 1000000, Attack 1000, CritChance 50", basedOn: "hero");
        var enemy = arena.Enemy("Health 900000000, Attack 0", basedOn: "enemy");
        // The hero starts wounded so that healing has room to show.
        hero.GetAttackable().AdjustCurrentHealthSilently(-900000);
        var stats = new RuntimeStatsContainer();
        foreach (var number in numbers) stats.AddModifier(number.StatAttribute, number.Value, StatModType.Flat, "skill");
        var pet = PetSkillTests.Bring(arena, hero, id, stats);
        return [.. Enumerable.Range(0, Turns).Select(_ =>
        {
            // Taken before the turn, so that shield and health are logged as gains of this turn
            // and not as totals.
            var (health, shield) = (hero.GetCurrentHealth(), hero.GetAttackable().GetShield());
            arena.Hits.Clear();
            arena.Turn(hero);
            // Read between the two turns: what is dealt by now is the hit, and what the enemy's
            // turn adds is the burn.
            var hit = Dealt();
            arena.Turn(enemy);
            var turn = (hit, Dealt() - hit, Share(hero.GetAttackable().GetShield() - shield), Share(hero.GetCurrentHealth() - health),
                (double)hero.GetAttack() / 1000 - 1, (double)hero.GetStat(SA.CritChance) / 100 - UsualCrit,
                hero.UnitEffectsBehaviour.Effects.Count);
            // The count drops only in turns that differ from default, and 900 is far beyond the 12
            // turns played, so the pet doesn't act again.
            if (turn != default && --acts == 0) pet.GetComponentInChildren<PetSkillBehaviour>()!.CurrentCooldown = 900;
            return turn;
        })];

        double Dealt() => arena.Hits.Sum(each => (double)each.Damage) / 1000;

        // A loss, such as a shield running out, counts as 0 and so can't pass for an act of the
        // pet.
        static double Share(BigFloat health) => Math.Max(0, (double)health / 1000000);
    }
}

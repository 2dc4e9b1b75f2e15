using System.Globalization;

namespace Brimvale.Battle.Tests.Passives;

/// <summary>An archer and an enemy who does nothing, on whom a test plays a script of events such as "hurt:60 kill end".</summary>
sealed class PassiveStage : IDisposable
{
    public const string Card = "card";

    public PassiveStage(string heroStats = "")
    {
        Hero = Arena.Hero(heroStats, """<UnitProjectileAutoAttack ProjectilePrefab="shot-arrow" />""", "hero");
        Enemy = Arena.Enemy("Health 1000", at: Hero.Transform.Position + new Vector2(4, 0));
    }

    public Arena Arena { get; } = new();
    public UnitBehaviour Hero { get; }
    public UnitBehaviour Enemy { get; }

    /// <summary>By the last word of its name.</summary>
    public static StatAttribute Stat(string name) =>
        SA.Find(name) ?? SA.GetAllStatAttributes().Single(stat => stat.GetDefinitionId().EndsWith($".{name}", StringComparison.Ordinal));

    /// <summary>Does to the living hero what a picked card does: its modifiers, then its passive, a template or one element.</summary>
    public void Pick(string passive, string modifiers, string card = Card)
    {
        foreach (var modifier in modifiers.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(text => text.Split(' ')))
        {
            Hero.Stats.AddModifier(Stat(modifier[0]), float.Parse(modifier[1], CultureInfo.InvariantCulture), StatModType.Flat, card);
        }
        Hero.AddUnitPassive(Arena.Template(passive.StartsWith('<') ? $"<Object>{passive}</Object>" : $"passive-{passive}"), passive);
        Arena.Events.OnSkillCardPicked(null!);
    }

    /// <summary>Plays the events, and gives the reading after each.</summary>
    public string Play(string script, Func<float> read) => string.Join(' ', script.Split(' ').Select(step =>
    {
        Play(step.Split(':')[0], step.Split(':') is [_, var amount] ? int.Parse(amount, CultureInfo.InvariantCulture) : 1);
        return MathF.Round(read(), 2).ToString(CultureInfo.InvariantCulture);
    }));

    public void Dispose() => Arena.Dispose();

    void Play(string step, int amount)
    {
        Action act = step switch
        {
            "turn" => () => Arena.Turn(Hero),
            "hurt" => () => Arena.Hit(Enemy, Hero, amount, hit => hit.CanMiss = false),
            "attacked" => () => Arena.Hit(Enemy, Hero, amount),
            "dodge" => () => Arena.Hit(Enemy, Hero, amount, hit => hit.IsMissed = true),
            "heal" => () => Hero.GetAttackable().AddHealth(amount, false, false),
            "strike" => () => Arena.Hit(Hero, Enemy, amount),
            "crit" => () => Arena.Hit(Hero, Enemy, amount, hit => hit.WillBeCrit = true),
            "kill" => () => Arena.Hit(Hero, Arena.Enemy(), 1000),
            "spawn" => () => Arena.Enemy(),
            "stun" => () => Hero.SetStat(SA.StunnedStatus, amount),
            "start" => Arena.Events.OnStartWaveBattle + Arena.Events.OnWaveOrSubWaveStart,
            "end" => Arena.Events.OnWaveOrSubWaveEnd + Arena.Events.OnEndWaveBattle,
            _ => throw new ArgumentException($"'{step}' is no event", nameof(step)),
        };
        act();
    }
}

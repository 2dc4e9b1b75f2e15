using System.Text.RegularExpressions;
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Board;

namespace Brimvale.Battle.Tests.Promises;

/// <summary>How a number is measured where the usual fight doesn't show it.</summary>
/// <param name="Read">What it changes; without it the hits of the two fights are compared, or the flashes of a chance counted.</param>
/// <param name="Stats">Base values in place of the hero's own.</param>
/// <param name="Enemies">Their base values.</param>
/// <param name="Kind">The template of the enemies.</param>
/// <param name="Count">So many stand there at the start.</param>
/// <param name="Rounds">Three unless told, or twenty for a chance.</param>
/// <param name="Health">The share of his health with which the hero starts.</param>
/// <param name="Before">Sets the stage in both fights, before the number is given.</param>
/// <param name="Hero">In place of the one whose card it is.</param>
/// <param name="IsChance">Whether it is rolled for, where the text misleads.</param>
/// <param name="IsWhole">It is all there is, and not what comes on top.</param>
/// <param name="Certain">The value at which the chance never fails.</param>
/// <param name="Noise">How far the dice may lead the reading astray.</param>
public sealed record PromiseStage(Func<CardTable, double>? Read = null, string Stats = "", string Enemies = "", string Kind = "enemy",
    int Count = 3, int? Rounds = null, float Health = 1, Action<CardTable>? Before = null, string? Hero = null, bool? IsChance = null,
    bool IsWhole = false, int Certain = 100, double Noise = 0.002)
{
    const string Source = "promise";
    const int Attack = 1000;

    /// <summary>Plays the fight for one number with and without it, and gives what it changed in the number's own unit.</summary>
    public double Measure(PromisedNumber number)
    {
        var modifier = number.Modifiers[number.Place];
        if (IsChance ?? Regex.IsMatch(number.Said, "# chance|[Cc]hance(:| of \\w+)? #|[Dd]odge #"))
        {
            // A chance is brought to where the number must make it certain, and to where it must only just make up for a handicap.
            var (always, never) = (Share(Certain - modifier.Value), Share(-modifier.Value));
            return number.Shown + never - (1 - always);
        }

        using var with = Fight(number, isGiven: true);
        if (Read != null && (IsWhole || modifier.Type == StatModType.ChangeBaseValue)) return Read(with);

        using var without = Fight(number, isGiven: false);
        if (Read != null) return Compare(number, Read(without), Read(with), 1);

        var (before, after) = (Damages(without), Damages(with));
        if (before.Count != after.Count) return (after.Count - before.Count) / (double)(Rounds ?? 3);

        var changed = before.Zip(after).FirstOrDefault(pair => Math.Abs(pair.First - pair.Second) > 0.001);
        return changed == default ? 0
            : Compare(number, changed.First, changed.Second, number.Said.Contains("your attack") ? Attack : before[0]);

        double Share(float own)
        {
            using var table = Fight(number, isGiven: true, own);
            return Math.Min(1, Read?.Invoke(table) ?? Flashes(table) / (double)(Rounds ?? 20));
        }
    }

    /// <summary>How often the card of the number has shown that it acted.</summary>
    public static int Flashes(CardTable table) => table.Arena.Services.CardFlashes.Count(SkillCardSource.Of(Source, 1).Equals);

    public static string Name(StatAttribute stat) => stat.GetDefinitionId().Split(' ')[^1];

    static double Compare(PromisedNumber number, double without, double with, double unit)
    {
        if (Regex.IsMatch(number.Said, "# less|# slower")) return 1 - with / without;
        var isShareOfItself = number.IsBonus && Regex.IsMatch(number.Said,
                "([Dd]amage|[Hh]ealth|[Dd]efence|[Hh]ealing|[Ss]peed|[Ww]idth|Reach)( (of|to) [a-z ]+)? #|# damage|[Aa]ttack of [a-z ]+ #")
            && !Regex.IsMatch(number.Said, "[Cc]rit[a-z]* damage|[Ee]ach [a-z ]+:|for each");
        return isShareOfItself ? with / without - 1 : (with - without) / unit;
    }

    static List<double> Damages(CardTable table) => [.. table.Arena.Hits.Where(hit => !hit.IsMissed).Select(hit => (double)hit.Damage)];

    /// <param name="own">The hero's own value of a chance.</param>
    CardTable Fight(PromisedNumber number, bool isGiven, float? own = null)
    {
        // These are read as the hero comes, and in the game he has them by then.
        var isWorn = Regex.IsMatch(Name(number.Modifiers[0].StatAttribute), "^(GearStats|RexxBearCritChance)");
        var worn = number.Modifiers.Where((_, place) => isWorn && (isGiven || place != number.Place))
            .Select(modifier => $"{Name(modifier.StatAttribute)} {modifier.Value}");
        var ownValue = own + (isWorn ? number.Modifiers[number.Place].Value : 0);
        var stats = worn.Prepend($"Health 1000000,Attack {Attack},CritChance 0,HealOnWaveStart 0").Append(Stats)
            .Append(own == null ? "" : $"{Name(number.Stat)} {ownValue}").Where(text => text != "");
        var table = new CardTable(string.Join(',', stats).Replace(", ", ","), hero: Hero ?? number.Hero);
        var arena = table.Arena;
        arena.Scene.Container.Bind<IExperienceBallsOnFloorTracker>().To<ExperienceBallsOnFloorTracker>();
        arena.Scene.Container.Bind<IXpDropService>().To<XpDropService>();
        arena.Get<IInstantiator>().Instantiate(Arena.Template("experience-drops"));
        for (var i = 0; i < Count; i++) arena.Enemy($"Health 900000000,Attack 10,MovementSpeed 900,{Enemies}", basedOn: Kind);
        table.WoundTo(Health);
        Before?.Invoke(table);

        foreach (var passive in number.Passives) table.Hero.AddUnitPassive(passive, Source);
        if (own != null)
        {
            Give("others", number.Modifiers.Where((_, place) => place != number.Place));
            Give(Source, [number.Modifiers[number.Place]]);
        }
        else
        {
            Give(Source, number.Modifiers.Select((modifier, place) => isGiven || place != number.Place ? modifier
                : new SerializableMetaStatModifier(modifier.StatAttribute, 0, modifier.Type)));
        }
        arena.Events.OnWaveOrSubWaveStart();
        arena.Events.OnStartWaveBattle();
        for (var round = 0; round < (Rounds ?? (own == null ? 3 : 20)); round++) arena.Round();
        if (Rounds != 0) arena.World.Run(2);
        return table;

        void Give(string id, IEnumerable<SerializableMetaStatModifier> modifiers)
        {
            if (isWorn || modifiers.ToList() is not { Count: > 0 } list) return;
            var card = new AttributeSkillCard { MetaStatsBonus = new(list) };
            card.SetDefinitionId(id);
            table.Add(card);
            table.Pick(id);
        }
    }
}

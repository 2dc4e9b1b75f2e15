/*
 * Merges pairs of copies of saved documents and checks three things: an older copy changes
 * nothing, a value from another device arrives, and a new value outlasts an older copy. The first
 * check uses the copies that SomeWeeks holds for its visits; the others use Steps, which changes
 * one value at a time. Merge loads both texts into their data class, calls MergeWith and
 * serializes the result. Findings are gathered as places without list indices, and Judge fails on
 * those that none of the tables handed to it covers.
 */
using System.Text.RegularExpressions;
using Brimvale.Common.Data;
using Brimvale.Saves.Tests.WholeGame;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using static Brimvale.Saves.Tests.Merges.MergeExceptions;

namespace Brimvale.Saves.Tests.Merges;

/// <summary>Two copies of a document meet. Every saved class and each of its fields is held to this without being named here.</summary>
public sealed partial class MergeTests(SomeWeeks weeks) : IClassFixture<SomeWeeks>
{
    static readonly Dictionary<string, Type> Classes =
        SpoiltSaveTests.DataClasses().Where(type => type.IsVisible).ToDictionary(type => type.Name);

    /// <summary>
    /// Steps leaves these documents out, so their fields are not asked to arrive from another
    /// device.
    /// </summary>
    static readonly HashSet<string> LocalClasses = [.. JObject.Parse(File.ReadAllText(
        ContentFolder.Locate().PathOf("data/storage-locations.json")))["storageLocationOverrides"]!.Select(entry => (string)entry["key"]!)];

    // A document meets its own copy whenever an answer of the server was lost.
    [Fact]
    public void ACopyOfTheSameOrAnEarlierVisitChangesNothing()
    {
        var changed = new SortedSet<string>();
        foreach (var (visit, copies) in weeks.Copies.Index())
        {
            foreach (var earlier in weeks.Copies.Take(visit + 1))
            {
                foreach (var (name, document) in copies)
                {
                    changed.UnionWith(Differences(name, document, Merge(name, document, earlier[name])));
                    // The later copy must win both ways, whether it merges or is merged.
                    changed.UnionWith(Differences(name, document, Merge(name, earlier[name], document)));
                }
            }
        }

        Judge("A merge with an older copy changes", changed, FromBefore, OfOneDevice, NotTheMost);
    }

    // Most flags say that something was bought, opened or claimed, so they must not wait for a copy that leads.
    [Fact]
    public void WhatDiffersOnAnotherDeviceArrives()
    {
        var arrives = new Dictionary<string, bool>();
        foreach (var step in Steps())
        {
            if (arrives.GetValueOrDefault(step.Place)) continue;
            // The second merge tells a rule from a merge that ignores the other copy. Taking the
            // smaller passes: 6 that meets 5 becomes 5, the same on both devices. Keeping one's
            // own fails: 5 stays 5 and 6 stays 6. The copies from FurtherOn come last, since they
            // take many merges.
            arrives[step.Place] = OfOneDevice.Cover(step.Place) || WithItsRecord.Cover(step.Place)
                || step.IsIn(Merge(step.Class, step.Before, step.After)) || !step.IsIn(Merge(step.Class, step.After, step.Before))
                || (step.Value.Type != JTokenType.Boolean
                    && FurtherOn(step).Any(ahead => step.IsIn(Merge(step.Class, step.Before, ahead))));
        }

        Judge("No merge takes over", arrives.Keys.Where(place => !arrives[place]));
        Assert.All(OfOneDevice.Keys.Concat(WithItsRecord.Keys), key => Assert.Contains(arrives.Keys, place => IsAbout(key, place)));
    }

    [Fact]
    public void WhatIsNewHereOutlastsAnOlderCopy()
    {
        var stays = new Dictionary<string, bool>();
        // One step that stays is enough for a place. Steps to a smaller number or another text are
        // left out, since they aren't progress.
        foreach (var step in Steps().Where(step => step.IsMore))
            stays[step.Place] = stays.GetValueOrDefault(step.Place) || step.IsIn(Merge(step.Class, step.After, step.Before));

        Judge("An older copy takes back", stays.Keys.Where(place => !stays[place]), NotTheMost);
    }

    static void Judge(string fault, IEnumerable<string> places, params Dictionary<string, string>[] exceptions)
    {
        var left = places.Where(place => !exceptions.Any(each => each.Cover(place))).Order().ToList();
        Assert.True(left.Count == 0,
            $"{fault} {string.Join(", ", left)}. Mend the MergeWith, or give the reason in {nameof(MergeExceptions)}.");
    }

    /// <summary>Changes one value at a time, in a made-up save with an entry in each list and in one that was played.</summary>
    IEnumerable<Step> Steps()
    {
        var made = SpoiltSaveTests.SoundDocuments();
        foreach (var (name, type) in Classes.Where(entry => !LocalClasses.Contains(entry.Key)))
        {
            foreach (var sample in new[] { made[name]!, JToken.Parse(weeks.Copies[^1][name]) })
            {
                SpoiltSaveTests.FillLists(sample, type, SpoiltSaveTests.DeepestSample, fillsGaps: true);
                // Written out by its own class first, so that a step differs from it in the
                // changed value and not in how the sample was written.
                var before = Read(name, $"{sample}")!;
                foreach (var value in SpoiltSaveTests.PlacesIn(before).OfType<JValue>())
                    foreach (var (other, isMore) in Others(value))
                        if (With(name, before, value.Path, other) is { } after)
                            yield return new(name, value.Path, other, isMore, $"{before}", after);
            }
        }
    }

    /// <summary>Copies that are ahead in something else too, for what comes only with a copy that leads.</summary>
    IEnumerable<string> FurtherOn(Step step)
    {
        // Changes one more value on top of the step, at the top level alone: a path with a bracket
        // or a dot lies deeper. Such a value may be the one by which a merge picks the leading
        // copy.
        var after = JToken.Parse(step.After);
        return
            from value in SpoiltSaveTests.PlacesIn(after).OfType<JValue>()
            where value.Path != step.Path && !value.Path.AsSpan().ContainsAny('[', '.')
            from other in Others(value)
            let ahead = With(step.Class, after, value.Path, other.Value)
            where ahead != null
            select ahead;
    }

    /// <summary>
    /// 5 gives 6, which is more, and 4, which is not. Texts have no order, so their change isn't
    /// called more. In the years 9999 and 1 the date stays as it is on the outer side, since
    /// AddDays throws beyond its range.
    /// </summary>
    static IEnumerable<(JValue Value, bool IsMore)> Others(JValue value) => value.Value switch
    {
        bool flag => [(new(!flag), !flag)],
        long number => [(new(number + 1), true), (new(number - 1), false)],
        double number => [(new(number + 1), true), (new(number - 1), false)],
        DateTime date => [(new(date.Year < 9999 ? date.AddDays(1) : date), true), (new(date.Year > 1 ? date.AddDays(-1) : date), false)],
        string text => [(new($"{text}1"), false)],
        _ => [(new("1"), false)],
    };

    /// <returns>Null if no such value can be there.</returns>
    string? With(string name, JToken document, string path, JValue value)
    {
        var changed = document.DeepClone();
        changed.SelectToken(path)!.Replace(value);
        // The class may drop or correct the value when it reads it; then there is no step to try.
        return Read(name, $"{changed}") is { } read && JToken.DeepEquals(read.SelectToken(path), value) ? $"{read}" : null;
    }

    JToken? Read(string name, string json)
    {
        try
        {
            return JToken.Parse(weeks.Serializer.Serialize(Load(name, json)));
        }
        catch (JsonException)
        {
            return null;
        }
    }

    JToken Merge(string name, string own, string other)
    {
        var merged = Load(name, own);
        // MergeWith changes the copy it is called on. Both are loaded afresh from text, so one
        // merge leaves nothing behind for the next.
        merged.MergeWith(Load(name, other));
        return JToken.Parse(weeks.Serializer.Serialize(merged));
    }

    BaseData Load(string name, string json) => (BaseData)weeks.Serializer.Deserialize(json, Classes[name])!;

    static IEnumerable<string> Differences(string name, string document, JToken merged)
    {
        return Between(JToken.Parse(document), merged).Select(path => PlaceOf(name, path));

        // Goes down while both sides have the same number of members or entries, and otherwise
        // names the whole object or list: 2 entries against 3 give the path of the list. Entries
        // are paired by position, so another order counts as a difference.
        static IEnumerable<string> Between(JToken one, JToken other) => (one, other) switch
        {
            _ when JToken.DeepEquals(one, other) => [],
            (JObject a, JObject b) when a.Count == b.Count =>
                a.Properties().SelectMany(member => Between(member.Value, b[member.Name] ?? "")),
            (JArray a, JArray b) when a.Count == b.Count => a.Zip(b, Between).SelectMany(paths => paths),
            _ => [one.Path],
        };
    }

    /// <summary>
    /// HeroesData with Heroes[3].IsUnlocked gives HeroesData.Heroes[].IsUnlocked, the form of the
    /// keys in MergeExceptions.
    /// </summary>
    static string PlaceOf(string name, string path) => $"{name}.{InList.Replace(path, "[]")}";

    [GeneratedRegex(@"\[\d+\]")]
    private static partial Regex InList { get; }

    /// <param name="Path">Of the one value that has changed.</param>
    /// <param name="IsMore">It is larger, later or true.</param>
    sealed record Step(string Class, string Path, JValue Value, bool IsMore, string Before, string After)
    {
        /// <summary>
        /// The value may already be elsewhere in the list. If another entry has a 5 when this one
        /// goes from 4 to 5, this is 1, and a merged document must hold at least two.
        /// </summary>
        readonly int _before = Count(JToken.Parse(Before), Path, Value);

        public string Place => PlaceOf(Class, Path);

        /// <summary>Lists may have another order, or both entries.</summary>
        public bool IsIn(JToken document) => Count(document, Path, Value) > _before;

        static int Count(JToken document, string path, JValue value) =>
            document.SelectTokens(InList.Replace(path, "[*]")).Count(found => JToken.DeepEquals(found, value));
    }
}

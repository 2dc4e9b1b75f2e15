using System.Collections;
using System.Reflection;
using Brimvale.Common.Data;
using Brimvale.Common.Rewards;
using Brimvale.Desktop;
using Brimvale.Features.Battle.Flow;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>Well-formed saves with odd values, in any field of any data class, must still let the player fight.</summary>
public sealed class SpoiltSaveTests
{
    internal const int DeepestSample = 3;
    const float SecondsToAFight = 240;

    static readonly NewtonsoftJsonSerializer Serializer = new();
    static readonly DefaultContractResolver Contracts = new();

    /// <summary>Each gives the odd value for a place, or null where it has none.</summary>
    static readonly Dictionary<string, Func<JToken, JToken?>> Spoilers = new()
    {
        ["null"] = token => token.Type is JTokenType.String or JTokenType.Object or JTokenType.Array ? JValue.CreateNull() : null,
        ["unknown name"] = token => token.Type is JTokenType.String or JTokenType.Null ? "gone" : null,
        ["negative"] = token => token.Type is JTokenType.Integer or JTokenType.Float ? -7 : null,
        ["huge"] = token => token.Type is JTokenType.Integer or JTokenType.Float ? 2_000_000_000 : null,
    };

    public static TheoryData<string> Ways => [.. Spoilers.Keys];

    // A start spoils one field of every document at once, so that the test grows with the largest class and not with their number.
    [Theory]
    [MemberData(nameof(Ways))]
    public void NoOddValueKeepsAPlayerFromFighting(string way)
    {
        var sound = SoundDocuments();
        var places = sound.Properties().Select(document => PlacesIn(document.Value).Where(place => Spoilers[way](place) != null)
            .Select(place => place.Path).ToList()).ToList();

        var faults = Enumerable.Range(0, places.Max(paths => paths.Count)).Select(round =>
        {
            var spoilt = (JObject)sound.DeepClone();
            var paths = places.Select(paths => paths.ElementAtOrDefault(round)).OfType<string>().ToList();
            foreach (var place in paths.Select(path => spoilt.SelectToken(path)!)) place.Replace(Spoilers[way](place)!);
            return PlayToAFight(spoilt) is { } fault ? $"{string.Join(", ", paths)}\n  {fault}" : null;
        }).OfType<string>().ToList();

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    // A member that may be null but is declared without a question mark would come back as something else.
    [Fact]
    public void ReadingMendsNothingInANewPlayersDocuments() => Assert.All(DataClasses(), type =>
    {
        var written = Serializer.Serialize(Activator.CreateInstance(type)!);
        Assert.Equal(written, Serializer.Serialize(Serializer.Deserialize(written, type)!));
    });

    // A device with nothing newer of its own takes the server's copy whole, and would go on with another one's match, fights or claims.
    [Fact]
    public void WhatNoMergeTakesOverStaysOnItsDevice()
    {
        var locations = JObject.Parse(File.ReadAllText(ContentFolder.Locate().PathOf("data/storage-locations.json")));
        var local = locations["storageLocationOverrides"]!.Select(entry => (string?)entry["key"]);
        var unmerged = DataClasses().Where(type => IsEmpty(type.GetMethod(nameof(BaseData.MergeWith))!)).Select(type => type.Name).ToList();

        // What has been looked at in the guild, and an empty list, do no harm elsewhere.
        Assert.Equal(["PonctualOffersData", "TolvatGuildData"], unmerged.Except(local).Order());

        static bool IsEmpty(MethodInfo method) => method.GetMethodBody()!.GetILAsByteArray()!.Length <= 2;
    }

    /// <returns>What went wrong. The game may complain of a value or set its document aside, but nothing may throw.</returns>
    static string? PlayToAFight(JObject documents)
    {
        using var saved = new SavedGame(documents);
        using var game = saved.Start();
        using var player = new AutoPlayer(game);
        var errorsRead = 0;
        while (player.State is not FightState)
        {
            if (game.World.Clock.RealTime > SecondsToAFight)
                return $"stuck in {game.Scene}: {string.Join(" | ", game.Player.VisibleTexts)}";
            for (; errorsRead < game.Log.Errors.Count; errorsRead++)
            {
                var error = game.Log.Errors[errorsRead];
                if (error.Contains("Exception")) return string.Join('\n', error.Split('\n').Take(9));
            }

            player.MoveOn();
            game.World.Step();
        }

        return null;
    }

    /// <summary>The first version's save, and a new player's for all that it lacks, with an entry in every list that is empty.</summary>
    internal static JObject SoundDocuments()
    {
        var (played, documents) = (SavedGame.FirstVersion(), new JObject());
        foreach (var type in DataClasses())
        {
            var data = Serializer.Deserialize(played[type.Name]?.ToString() ?? "{}", type)!;
            documents[type.Name] = JObject.Parse(Serializer.Serialize(data));
            FillLists(documents[type.Name]!, type, DeepestSample);
        }

        return documents;
    }

    internal static IEnumerable<Type> DataClasses() => Directory.GetFiles(AppContext.BaseDirectory, "Brimvale*.dll")
        .Select(file => Assembly.Load(Path.GetFileNameWithoutExtension(file)))
        .Where(assembly => assembly == typeof(Game).Assembly || assembly.EntryPoint == null)
        .SelectMany(assembly => assembly.GetTypes())
        .Where(type => type.IsSubclassOf(typeof(BaseData)) && !type.IsAbstract);

    /// <param name="fillsGaps">Also gives each record that is missing.</param>
    internal static void FillLists(JToken token, Type type, int depth, bool fillsGaps = false)
    {
        switch (token, Contracts.ResolveContract(type))
        {
            case (JValue { Type: JTokenType.Null }, JsonObjectContract { DefaultCreator: not null }) when fillsGaps && depth > 0:
                token.Replace(SampleOf(type));
                break;
            case (JObject record, JsonObjectContract contract):
                foreach (var member in contract.Properties.Where(member => record[member.PropertyName!] != null))
                    FillLists(record[member.PropertyName!]!, member.PropertyType!, depth, fillsGaps);
                break;
            case (JArray list, JsonArrayContract { CollectionItemType: { } itemType }):
                if (list.Count == 0 && depth > 0) list.Add(SampleOf(itemType));
                if (list.Count > 0) FillLists(list[0], itemType, depth - 1, fillsGaps);
                break;
            case (JObject { Count: 0 } table, JsonDictionaryContract { DictionaryValueType: { } valueType } contract)
                when contract.DictionaryKeyType == typeof(string):
                table["gone"] = SampleOf(valueType);
                break;
        }
    }

    static JToken SampleOf(Type type) => type == typeof(string) ? "gone"
        : type == typeof(IReward) ? JToken.FromObject(new { RewardType = ERewardType.Diamonds, Amount = 5 })
        : type.IsAssignableTo(typeof(IEnumerable)) && !type.IsAssignableTo(typeof(IDictionary)) ? new JArray()
        : JToken.Parse(Serializer.Serialize(type.IsValueType ? Activator.CreateInstance(type)! : Read(type)));

    static object Read(Type type) => typeof(IJsonSerializer).GetMethods().Single(method => method.IsGenericMethod)
        .MakeGenericMethod(type).Invoke(Serializer, ["{}"])!;

    /// <summary>Every member, and of a list its first entry.</summary>
    internal static IEnumerable<JToken> PlacesIn(JToken token) => (token switch
    {
        JObject record => record.PropertyValues(),
        JArray list => list.Take(1),
        _ => [],
    }).SelectMany(place => PlacesIn(place).Prepend(place));
}

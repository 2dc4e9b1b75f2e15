using Newtonsoft.Json.Linq;

namespace Brimvale.GameServer;

/// <summary>What a player may read of another's saves. A document is private until it is added here.</summary>
static class PublicDocuments
{
    const string Collection = "PlayerData";

    /// <summary>Which tells a reader whether the document is too new for them.</summary>
    const string Format = "$format";

    /// <summary>The members that are shown; null for all.</summary>
    static readonly Dictionary<string, string[]?> Shown = new()
    {
        // For scouting
        ["MainChapterData"] = ["TopCompletedChapterLevel", "EquippedHeroId"],
        ["PlayerLevelData"] = ["CurrentLevel"],

        // What the league's opponents are made from
        ["HeroesData"] = null,
        ["GearData"] = ["GearItems", "GearSlots", "SGradeItems"],
        ["BlueStarsData"] = null,
        ["PetsData"] = null,
        ["PetsBuildData"] = null,
        ["PantheonHeroSelectedCardsData"] = null,
        ["PantheonUnitsData"] = null,
    };

    public static bool Contains(string collection, string key) => collection == Collection && Shown.ContainsKey(key);

    /// <summary>Without version and time, which would tell when its owner plays.</summary>
    public static StorageObject AsOthersSeeIt(StorageObject stored) => new()
    {
        UserId = stored.UserId,
        Collection = stored.Collection,
        Key = stored.Key,
        Value = Shown[stored.Key!] is { } members ? CutDown(stored.Value!, members) : stored.Value,
        Version = "",
        UpdateTime = "",
    };

    static string CutDown(string json, string[] members) =>
        ApiJson.Write(new JObject(ApiJson.Read<JObject>(json)!.Properties()
            .Where(member => member.Name == Format || members.Contains(member.Name))));
}

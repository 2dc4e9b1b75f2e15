using System.Text.RegularExpressions;
using Brimvale.Common.Time;
using Newtonsoft.Json.Serialization;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>Every date in a save says by which clock it is meant and how far ahead it can lie.</summary>
public sealed partial class SavedDateTests
{
    static readonly DefaultContractResolver Contracts = new();

    /// <summary>What they tell is a length of time, or only shown to the player.</summary>
    static readonly string[] NeedNone = ["DateTimeData.PlayTime", "PantheonMatchRecordInfo.MatchDate"];

    [Fact]
    public void EverySavedDateIsDeclared()
    {
        var undeclared = SpoiltSaveTests.DataClasses().SelectMany(type => MembersWithin(type, []))
            .Where(IsDate).Where(member => member.AttributeProvider!.GetAttributes(typeof(SavedDateAttribute), inherit: true).Count == 0)
            .Select(member => $"{member.DeclaringType!.Name}.{member.UnderlyingName}").Distinct().Except(NeedNone).Order().ToList();

        Assert.True(undeclared.Count == 0, $"Give these a [SavedDate]: {string.Join(", ", undeclared)}");
    }

    // Numbers and texts that hold dates show it only in their names.
    static bool IsDate(JsonProperty member) => PartsOf(member.PropertyType!).Any(type => type == typeof(DateTime)
        || type == typeof(DateTimeOffset) || ((type.IsPrimitive || type == typeof(string)) && DateName.IsMatch(member.UnderlyingName!)));

    static IEnumerable<JsonProperty> MembersWithin(Type type, HashSet<Type> seen) =>
        !seen.Add(type) || Contracts.ResolveContract(type) is not JsonObjectContract { Properties: var members } ? []
        : members.Where(member => member is { Ignored: false, Readable: true }).SelectMany(member =>
            PartsOf(member.PropertyType!).SelectMany(part => MembersWithin(part, seen)).Prepend(member));

    internal static IEnumerable<Type> PartsOf(Type type) =>
        type.IsArray ? PartsOf(type.GetElementType()!)
        : type.IsGenericType ? type.GetGenericArguments().SelectMany(PartsOf)
        : [type];

    [GeneratedRegex("Date|Time|Expir.*Iso|Unix|Binary|Stamp|LastView")]
    private static partial Regex DateName { get; }
}

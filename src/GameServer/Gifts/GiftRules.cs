using System.Globalization;

namespace Brimvale.GameServer;

/// <summary>What a gift may hold. An item is the number of its kind, and for some kinds an underscore and a name.</summary>
static class GiftRules
{
    /// <summary>Standing gifts share their claims' keys with stored ones, so this beginning of an id is theirs alone.</summary>
    public const string StandingPrefix = "standing-";

    public const string GuildTokens = "11";

    public const int LongestId = 64;
    const int LongestMessage = 500;
    const int MostItems = 12;
    const int LargestAmount = 1_000_000;
    const int LastKind = 21;

    /// <summary>A hero, designs, a set, a frame, a pet and a mining tool.</summary>
    static readonly int[] NamedKinds = [3, 4, 5, 10, 16, 17];

    /// <summary>What is wrong with such a gift, or null.</summary>
    public static string? Mistake(string message, Dictionary<string, int> items)
    {
        if (message.Length > LongestMessage) return $"A message has at most {LongestMessage} characters.";
        if (items.Count is 0 or > MostItems) return $"A gift has 1 to {MostItems} items.";
        if (items.Values.Any(amount => amount is < 1 or > LargestAmount)) return $"An amount is 1 to {LargestAmount}.";
        return items.Keys.FirstOrDefault(item => !IsKnown(item)) is { } unknown ? $"'{unknown}' is no kind of item." : null;
    }

    /// <summary>Checks and stores a gift; one whose id is taken changes nothing.</summary>
    /// <returns>Whether it is new.</returns>
    public static bool Send(IStoreTransaction data, StoredGift gift)
    {
        if (Mistake(gift.Message, gift.Items) is { } mistake) throw Refusal.Invalid(mistake);
        if (Refusal.Require(gift.Id, "id", longest: LongestId).StartsWith(StandingPrefix, StringComparison.Ordinal))
            throw Refusal.Invalid($"Ids that begin with '{StandingPrefix}' belong to the standing gifts.");
        if (gift.Recipient != StoredGift.Everybody && data.FindAccount(gift.Recipient) is null)
            throw Refusal.NotFound("There is no such player.");
        return data.TryAddGift(gift);
    }

    static bool IsKnown(string item)
    {
        var pieces = item.Split('_', 2);
        return item.Length <= LongestId && int.TryParse(pieces[0], NumberStyles.None, CultureInfo.InvariantCulture, out var kind)
            && kind <= LastKind && (NamedKinds.Contains(kind) ? pieces is [_, { Length: > 0 }] : pieces.Length == 1);
    }
}

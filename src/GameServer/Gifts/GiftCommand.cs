namespace Brimvale.GameServer;

/// <summary>How an operator sends a gift: straight into the store, also while servers run.</summary>
public static class GiftCommand
{
    /// <param name="settings">Those of the server; they name its store.</param>
    /// <param name="to">A player's number, or "all".</param>
    /// <param name="items">Such as "1=50,12=3".</param>
    /// <param name="id">With one, a second run changes nothing.</param>
    /// <returns>What to tell the operator. Whatever is refused throws, and stores nothing.</returns>
    public static string Run(GameServerSettings settings, string? to, string? message, string? items, string? id)
    {
        if (string.IsNullOrEmpty(to)) throw Refusal.Invalid("Name a player's number, or all, with --to.");
        if (string.IsNullOrEmpty(settings.Database) && !SqliteStore.Exists(settings.DataFolder))
            throw Refusal.NotFound($"No server keeps its data in {settings.DataFolder}.");

        var gift = new StoredGift(id ?? Guid.NewGuid().ToString(), to, message ?? "", ParseItems(items ?? ""), settings.Time.Seconds());
        using var store = GameStore.Open(settings, isOnlyOne: false);
        return store.Transact(data => GiftRules.Send(data, gift)
            ? $"Gift {gift.Id} reaches {(to == StoredGift.Everybody ? data.CountAccounts() : 1)} player(s)."
            : $"Gift {gift.Id} was sent before; nothing has changed.");
    }

    static Dictionary<string, int> ParseItems(string text)
    {
        var items = new Dictionary<string, int>();
        foreach (var entry in text.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            if (entry.Split('=', StringSplitOptions.TrimEntries) is not [var kind, var number] || !int.TryParse(number, out var amount))
                throw Refusal.Invalid($"'{entry}' is not a kind and an amount, such as 1=50.");
            if (!items.TryAdd(kind, amount)) throw Refusal.Invalid($"The kind '{kind}' is there twice.");
        }
        return items;
    }
}

using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Zarnok.IAP;

namespace Brimvale.Desktop.Outside;

[JsonConverter(typeof(StringEnumConverter))]
public enum EReceiptState
{
    /// <summary>To be paid later.</summary>
    Waiting,

    Paid,

    /// <summary>The goods are in the save.</summary>
    Finished,

    /// <summary>Nobody took the goods.</summary>
    Returned,
}

/// <param name="Time">When it came into its state.</param>
/// <param name="IsForGood">Whether a restore hands it over again.</param>
public sealed record Receipt(string Id, string Product, DateTimeOffset Time, EReceiptState State, bool IsForGood)
{
    public StoreReceipt ForSdk() => new(Id, Product);
}

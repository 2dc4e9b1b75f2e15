namespace Zarnok.Ombra.Internal;

/// <summary>One advertisement in a history.</summary>
public sealed record OmbraAdData
{
    public string? Id, Placement, AdNetwork;
    public double? Cpm;
    public string? CreativeId, ReviewCreativeId;
    public bool IsShown;
    public bool? IsClicked;

    /// <summary>In seconds.</summary>
    public int? Duration;

    public bool? IsSkipped;

    /// <summary>Of its latest event.</summary>
    public string? Date;

    /// <summary>Fills the gaps from a later event of the same advertisement.</summary>
    public void Update(OmbraAdData data)
    {
        AdNetwork ??= data.AdNetwork;
        CreativeId ??= data.CreativeId;
        ReviewCreativeId ??= data.ReviewCreativeId;
        Cpm ??= data.Cpm;
        IsClicked ??= data.IsClicked;
        Duration ??= data.Duration;
        IsSkipped ??= data.IsSkipped;
        (Date, IsShown) = (data.Date, data.IsShown);
    }

    public Dictionary<string, object> ToDictionary() => OmbraSignalsHelper.Present(
        ("placement", Placement ?? ""), ("crea_id", CreativeId), ("review_crea_id", ReviewCreativeId), ("ad_network", AdNetwork),
        ("cpm", Cpm), ("date", Date), ("duration", Duration), ("is_shown", IsShown.ToInt()), ("is_clicked", IsClicked.ToInt()),
        ("is_skipped", IsSkipped.ToInt()));
}

/// <summary>Dollars, by placement.</summary>
public sealed class OmbraAdsAmount
{
    public double FsAmount, RvAmount;

    public void Add(string placement, double amount)
    {
        if (placement == OmbraSignalsConstants.Fs) FsAmount += amount;
        else RvAmount += amount;
    }

    public Dictionary<string, object> ToDictionary() => new() { ["fs"] = FsAmount, ["rv"] = RvAmount };
}

public sealed class OmbraAttributionData
{
    public string? Network, Campaign, CostType;
    public double? CostAmount;
    public string? CostCurrency;

    public Dictionary<string, object> ToDictionary() => OmbraSignalsHelper.Present(
        ("network", Network), ("campaign", Campaign), ("cost_type", CostType), ("cost_amount", CostAmount),
            ("cost_currency", CostCurrency));
}

namespace Zarnok.Live.Core;

/// <summary>What is asked for something; <see cref="type"/> is the word that names the kind in documents.</summary>
public interface IPrice
{
    string type { get; set; }

    bool IsValid();
}

public sealed class RealCurrencyPrice : IPrice
{
    public string productId { get; set; } = "";
    public string type { get; set; } = "IAP";

    public bool IsValid() => !string.IsNullOrEmpty(productId);

    public override string ToString() => $"RealCurrency: {productId}";
}

public sealed class VirtualCurrencyPrice : IPrice
{
    public string currencyType { get; set; } = "";
    public int amount { get; set; }
    public string type { get; set; } = "VIRTUAL_CURRENCY";

    public bool IsValid() => !string.IsNullOrEmpty(currencyType) && amount > 0;

    public override string ToString() => $"VirtualCurrency: {currencyType} {amount}";
}

public sealed class RewardedVideoPrice : IPrice
{
    public int amount { get; set; }
    public string type { get; set; } = "REWARD_VIDEO";

    public bool IsValid() => amount > 0;

    public override string ToString() => $"RewardedVideo: {amount}";
}

public sealed class FreePrice : IPrice
{
    public string type { get; set; } = "FREE";

    public bool IsValid() => true;

    public override string ToString() => "Free";
}

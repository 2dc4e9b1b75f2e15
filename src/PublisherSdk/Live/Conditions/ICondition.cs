namespace Zarnok.Live.Offers;

[Flags]
public enum ConditionFlags { None = 0, Frequency = 2, Purchase = 4, Time = 8, Custom = 16, Spin = 32, NonConsumable = 64 }

/// <summary>What kind of thing a condition belongs to; it decides which statuses the condition counts.</summary>
public enum EntityType { Unknown = -1, Feature = 0, Campaign = 1, ShopEntry = 2 }

/// <summary>One reason why an offer, a campaign or a product may not be usable now.</summary>
public interface ICondition
{
    string Prefix { get; }
    EntityType EntityType { get; }

    /// <summary>Why the last check refused.</summary>
    string ErrorMessage { get; }

    bool CanUse();

    /// <summary>Loads what is stored for the owner; called once.</summary>
    void LinkToId(string id);

    void Reset();
    void OnStatusChanged(string status, IFeature? feature);
}

namespace Zarnok.Live.Offers;

/// <summary>An offer, a set of offers or a wheel that the server has described.</summary>
public interface IFeature : IConditionnal, IPurchasable
{
    /// <summary>Raised once for each change, in order; a status that a subscriber sets waits until all have seen this one.</summary>
    event Action<string, IFeature>? statusChanged;

    string name { get; set; }
    string[] triggers { get; set; }
    int multiplier { get; set; }

    /// <summary>The name of its campaign, or empty.</summary>
    string campaign { get; set; }

    string campaignId { get; set; }
    FeatureVisual visual { get; set; }
    string type { get; set; }
    string[] OptionalTags { get; set; }
    bool IsDataValid { get; }
    bool ShouldDisplayBadges { get; }
    string Status { get; }

    /// <summary>Tells the subscribers, then drops them.</summary>
    void InvalidateFeature();

    void SetupItems(Item[] items);
    void SetStatus(string status);

    /// <param name="trigger">In lower case.</param>
    bool HasTrigger(string? trigger);

    /// <param name="forceTrigger">Passes over the feature's triggers and conditions, as a badge does.</param>
    bool TryTrigger(string? trigger, bool forceTrigger = false);

    Dictionary<string, object?> GetContextParameters();
}

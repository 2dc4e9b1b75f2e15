using Zarnok.Live.Core;
using Zarnok.Live.Offers.Campaigns;

namespace Zarnok.Live.Offers;

public interface IFeatureClient : IClient
{
    /// <summary>With every trigger, in lower case.</summary>
    event Action<string>? eventFired;

    /// <summary>The last subscriber's answer counts.</summary>
    event Func<IFeature, bool>? customFeatureValidation;

    /// <summary>Lets every active feature that listens to the trigger try to be shown.</summary>
    void Trigger(string trigger);

    /// <summary>Drops the features that the custom validation refuses.</summary>
    void ValidateFeatures();

    /// <summary>The list itself, which shrinks when a feature is dropped.</summary>
    List<IFeature> GetActiveFeatures();

    List<IFeature> GetInvalidFeatures();
    List<Campaign> GetCampaigns();
}

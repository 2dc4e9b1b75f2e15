/*
 * Holds what the kinds of offer records share, and turns it into a live feature. A subclass
 * implements ToValidFormat and can pass the Feature it made to ConvertToValidFormat, which fills
 * in the common members and returns the same object.
 */
namespace Zarnok.Live.Offers;

public abstract class ServerFeature : IServerFeature
{
    /// <summary>
    /// The defaults matter: LiveJson drops null members before filling, so an absent or null text
    /// stays empty and a list stays without entries, not null.
    /// </summary>
    public string id { get; set; } = "";
    public string name { get; set; } = "";
    public string techName { get; set; } = "";
    public string[] triggers { get; set; } = [];
    /// <summary>
    /// A record without a multiplier counts as 1.
    /// </summary>
    public int multiplier { get; set; } = 1;
    public string campaign { get; set; } = "";
    public bool showCountdown { get; set; }
    public string badgeIcon { get; set; } = "";
    public bool displayMenuBadge { get; set; }
    public string offerImage { get; set; } = "";
    public string title { get; set; } = "";
    public bool showBadgeCountdown { get; set; }
    public string[] highlightTexts { get; set; } = [];
    public Conditions? offerConditions { get; set; }
    public string type { get; set; } = "";
    public string[] tags { get; set; } = [];

    public abstract IFeature ToValidFormat(LiveContext context);

    /// <summary>Gives the feature what all kinds have.</summary>
    protected T ConvertToValidFormat<T>(T feature) where T : Feature
    {
        (feature.id, feature.name, feature.triggers, feature.multiplier, feature.campaign) = (id, name, triggers, multiplier, campaign);
        feature.visual = new FeatureVisual(feature.Context.Log)
        {
            showCountdown = showCountdown,
            badgeIcon = badgeIcon,
            displayMenuBadge = displayMenuBadge,
            offerImage = offerImage,
            title = title,
            showBadgeCountdown = showBadgeCountdown,
            highlightTexts = highlightTexts,
        };
        (feature.type, feature.OptionalTags) = (type, tags);
        // Replaces the conditions that the feature has and adds the conditions' own tags to Tags,
        // apart from the OptionalTags set above. When offerConditions is null, the step is skipped
        // and the feature keeps the conditions it came with.
        offerConditions?.ToConditions(feature, EntityType.Feature);
        return feature;
    }
}

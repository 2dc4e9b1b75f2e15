/*
 * Describes offers in the form in which they are read, apart from the IFeature that the game uses.
 * FeatureConverter chooses the class, the serializer fills the settable properties, and
 * ToValidFormat then makes the live feature.
 */
namespace Zarnok.Live.Offers;

/// <summary>A feature as a document writes it.</summary>
public interface IServerFeature
{
    string id { get; set; }
    string name { get; set; }
    string techName { get; set; }
    string[] triggers { get; set; }
    int multiplier { get; set; }
    string campaign { get; set; }
    bool showCountdown { get; set; }
    string badgeIcon { get; set; }
    bool displayMenuBadge { get; set; }
    string offerImage { get; set; }
    string title { get; set; }
    bool showBadgeCountdown { get; set; }
    string[] highlightTexts { get; set; }
    /// <summary>
    /// Null when the document gives no conditions.
    /// </summary>
    Conditions? offerConditions { get; set; }
    string type { get; set; }
    string[] tags { get; set; }

    IFeature ToValidFormat(LiveContext context);
}

public interface IServerFeatureSet : IServerFeatureSet<IServerFeature>;

/// <summary>
/// T narrows which kinds of feature a set may hold.
/// </summary>
public interface IServerFeatureSet<T> where T : IServerFeature
{
    List<T> Features { get; set; }
}

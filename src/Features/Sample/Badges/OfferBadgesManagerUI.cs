/*
 * Creates and keeps the badges under one container. BadgeLoader calls Init once on each new
 * manager, since Init adds to the list without clearing it. Showing and hiding switch the whole
 * object, and OnEnabled then revives the badges that are still allowed.
 */
using Brimvale.Engine.Injection;
using Zarnok.Live.Offers;

namespace Zarnok.Live.Sample;

/// <summary>Holds a badge for each feature that wants one. A badge that has hidden comes back when this is shown again.</summary>
public sealed class OfferBadgesManagerUI : Component
{
    SceneObject _offerBadgesContainer;

    readonly List<OfferBadgeUI> _offerBadges = [];
    Kestrova _kestrova;
    IInstantiator _instantiator;

    public void Init(Template[] badgeTemplates, IEnumerable<IFeature> features)
    {
        foreach (var feature in features.Where(_kestrova.FeatureClient.ShouldDisplayBadge))
        {
            _offerBadges.Add(_instantiator.Instantiate<OfferBadgeUI>(badgeTemplates[0], _offerBadgesContainer));
            _offerBadges[^1].Init(feature);
            // Recorded here because the badge got its Feature only after it was instantiated.
            _kestrova.Context.Tracker.TrackOfferBadgeShown(feature.id, feature.name);
        }
    }

    public void ShowAllBadges() => Object.SetActive(true);

    public void HideAllBadges() => Object.SetActive(false);

    protected override void OnEnabled()
    {
        foreach (var badge in _offerBadges.Where(badge => badge.IsAllowed)) badge.ShowBadge();
    }

    void Construct(Kestrova kestrova, IInstantiator instantiator) => (_kestrova, _instantiator) = (kestrova, instantiator);
}

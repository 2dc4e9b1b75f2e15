/*
 * Shows one feature as a clickable badge. OfferBadgesManagerUI creates it and calls Init once,
 * which fills in the visuals and subscribes to the feature's status. From then on the badge hides
 * itself when its countdown ends, its offer is bought or it is no longer allowed; only the manager
 * brings it back.
 */
using Brimvale.Engine.Interface;
using Zarnok.Live.Offers;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Sample;

/// <summary>Stays on the screen while its offer is live, and opens it whatever its conditions say.</summary>
public sealed class OfferBadgeUI : Component
{
    Button _button;
    Image _badgeImg;
    Countdown _countdown;
    Text _offerNameTxt;

    Kestrova _kestrova;
    UIOffersConfigSO _uiConfig;

    public IFeature? Feature { get; private set; }

    public bool IsAllowed =>
        Feature is { Status: not nameof(FeatureStatus.InvalidData) } && _kestrova.FeatureClient.ShouldDisplayBadge(Feature);

    public void Init(IFeature feature)
    {
        (Feature, Object.Name) = (feature, feature.id);
        _countdown.Init(feature.visual.showBadgeCountdown, feature.GetCondition<TimeConditions>());
        _offerNameTxt.ShowPlain(feature.name);
        _badgeImg.Sprite = _uiConfig.GetBadgeIconById(feature.visual.badgeIcon);
        feature.statusChanged += OnStatusChanged;
        _button.Click += () =>
        {
            _kestrova.Context.Tracker.TrackOfferBadgeClicked(feature.id, feature.name);
            feature.TryTrigger("", forceTrigger: true);
        };
    }

    public void ShowBadge() => Object.SetActive(true);

    public void Hide() => Object.SetActive(false);

    protected override void OnEnabled()
    {
        // The badge can be enabled before Init has set Feature; the manager tracks that first
        // showing itself.
        if (Feature != null) _kestrova.Context.Tracker.TrackOfferBadgeShown(Feature.id, Feature.name);
    }

    protected override void OnUpdate()
    {
        if (_countdown.IsOver) Hide();
    }

    protected override void OnDestroyed() => Feature?.statusChanged -= OnStatusChanged;

    void Construct(Kestrova kestrova, UIOffersConfigSO uiConfig) => (_kestrova, _uiConfig) = (kestrova, uiConfig);

    void OnStatusChanged(string status, IFeature feature)
    {
        // A rewarded purchase ends the badge only for the type 1PO. For other types the badge
        // stays until NPOCompleted arrives or IsAllowed turns false.
        var isBought = status == nameof(NPOStatus.NPOCompleted)
            || (status == nameof(FeatureStatus.PurchaseRewarded) && feature.type == "1PO");
        if (isBought || !IsAllowed) Hide();
    }
}

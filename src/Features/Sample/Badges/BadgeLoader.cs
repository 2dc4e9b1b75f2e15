/*
 * Ties the offer badges to the life of live operations. OnStarted subscribes Reload to the
 * init-finished event, and OnDestroyed takes it off again. Reload builds a canvas with an
 * OfferBadgesManagerUI in it and fills that from the active features; until then the show and hide
 * calls do nothing.
 */
using Brimvale.Engine.Injection;

namespace Zarnok.Live.Sample;

/// <summary>Builds the badges in a canvas of their own when live operations are ready, and anew after every reload.</summary>
public sealed class BadgeLoader : Component
{
    SceneObject? _canvasTR;
    OfferBadgesManagerUI? _offerBadgesManagerUI;
    Kestrova _kestrova;
    UIOffersConfigSO _uiConfig;
    IInstantiator _instantiator;

    public void ShowAllBadges() => _offerBadgesManagerUI?.ShowAllBadges();

    public void HideAllBadges() => _offerBadgesManagerUI?.HideAllBadges();

    protected override void OnStarted() => _kestrova.SubscribeOnInitFinishedEvent(Reload);

    protected override void OnDestroyed() => _kestrova.UnSubscribeOnInitFinishedEvent(Reload);

    void Construct(Kestrova kestrova, UIOffersConfigSO uiConfig, IInstantiator instantiator) =>
        (_kestrova, _uiConfig, _instantiator) = (kestrova, uiConfig, instantiator);

    void Reload()
    {
        // The old manager and its badges sit inside this canvas and go with it; otherwise a reload
        // would show them twice.
        _canvasTR?.Destroy();
        _canvasTR = _instantiator.Instantiate(_uiConfig.KestrovaCanvas!);
        _offerBadgesManagerUI = _instantiator.Instantiate<OfferBadgesManagerUI>(_uiConfig.OfferBadgesManager!, _canvasTR);
        _offerBadgesManagerUI.Init(_uiConfig.OfferBadges, _kestrova.FeatureClient.GetActiveFeatures());
    }
}

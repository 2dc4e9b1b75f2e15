/*
 * Picks a popup by feature type, creates it in the innermost scene, then initializes and shows it.
 */
using Brimvale.Engine.Scenes;
using Zarnok.Live.Offers;

namespace Zarnok.Live.Sample;

/// <summary>Opens the popup for a feature's type, over whichever scene is there.</summary>
public sealed class UIFactory(Lazy<UIOffersConfigSO> uiConfig, SceneLoader scenes, ILog log) : IUIFactory
{
    public void ShowFeature(IFeature feature)
    {
        // The number is a place in the config's OfferPopups, so the order there must match.
        int? entry = feature.type switch { "1PO" or "ONE_PO" => 0, "SPIN" => 1, NPO.ChainType => 2, "2PO" or "3PO" => 3, _ => null };
        if (entry is null)
        {
            log.Error($"Feature type not recognized: {feature.type}");
            // Closed all the same, so that the queue goes on.
            feature.SetStatus(nameof(FeatureStatus.Closed));
            return;
        }
        var popup = scenes.Innermost.Instantiate<IFeaturePopup>(uiConfig.Value.OfferPopups[entry.Value]);
        popup.Initialize(feature);
        try
        {
            popup.Show();
        }
        catch
        {
            // Removes the half-filled popup before the error goes on to the caller.
            popup.Hide();
            throw;
        }
    }
}

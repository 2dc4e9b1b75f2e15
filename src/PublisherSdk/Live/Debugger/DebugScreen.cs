/*
 * Shows the sections for the services that are switched on, and serves the parts of the screen as
 * their message log, clipboard and maker of rows. Construct supplies the services, then OnStarted
 * opens and fills the sections. Messages go through ShowMessage into offerMessages, the list from
 * which ClearTabMessage destroys them.
 */
using Brimvale.Engine.Scenes;
using Brimvale.Engine.Templates;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Debugger;

/// <summary>Shows a tester what live operations have downloaded and decided. Its rows are built once.</summary>
public sealed class DebugScreen : MonoSingleton<DebugScreen>
{
    MessageTabTop _messageTabTop;
    Template<OfferMessage> _offerMessage;
    OffersSection OffersSection;
    CampaignSection CampaignSection;
    ShopSection ShopSection;
    SceneObject noServicesMessage;

    readonly List<OfferMessage> offerMessages = [];
    Kestrova _kestrova;
    SceneLoader _scenes;

    /// <summary>The templates that entries are made of.</summary>
    public DebugRowTemplates Rows { get; set; }

    public void ShowTabMessage(string text)
    {
        // Opens the message tab first, as ShowMessage alone doesn't.
        _messageTabTop.Object.SetActive(true);
        ShowMessage(text, null, null);
    }

    public void ShowMessage(string messageName, string? status, string? info)
    {
        // Kept in the list so that ClearTabMessage can find it; [^1] below is this same message.
        offerMessages.Add(Make(_offerMessage, _messageTabTop.scrollContent));
        offerMessages[^1].Show(messageName, status, info);
        _messageTabTop.ScrollToEnd();
    }

    public void ClearTabMessage()
    {
        // The objects go before the list is emptied, since the list is what leads to them.
        offerMessages.ForEach(message => message.Object.Destroy());
        offerMessages.Clear();
    }

    /// <summary>
    /// Hides without destroying, so rows and messages are still there when it is shown again.
    /// </summary>
    public void HideScreen() => Object.SetActive(false);

    public void Copy(string text, string message)
    {
        text.CopyToClipboard(World.Device);
        ShowTabMessage(message);
    }

    // The screen outlives the scene in which it was made.
    public T Make<T>(Template<T> template, SceneObject parent) where T : class => _scenes.Innermost.Instantiate(template, parent);

    protected override void OnStarted()
    {
        var (hasOffers, hasShop) = (_kestrova.Settings.isOfferEnabled, _kestrova.Settings.isShopEnabled);
        OffersSection.Object.SetActive(hasOffers);
        CampaignSection.Object.SetActive(hasOffers);
        ShopSection.Object.SetActive(hasShop);
        noServicesMessage.SetActive(!hasOffers && !hasShop);
        // A section whose service is off is hidden above and gets no Init either.
        if (hasOffers)
        {
            OffersSection.Init(_kestrova.FeatureClient);
            CampaignSection.Init(_kestrova.FeatureClient);
        }
        if (hasShop) ShopSection.Init(_kestrova.ShopManager);
    }

    void Construct(Kestrova kestrova, SceneLoader scenes) => (_kestrova, _scenes) = (kestrova, scenes);
}

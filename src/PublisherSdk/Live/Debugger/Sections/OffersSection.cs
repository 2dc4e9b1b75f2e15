/*
 * Fills the offers part of the debug screen from one client: the source, the active and the
 * invalid features under separate headings, and the triggers. A null client ends in a message,
 * with nothing filled.
 */
using Zarnok.Live.Offers;

namespace Zarnok.Live.Debugger;

public sealed class OffersSection : DocumentSection
{
    OffersSubHeader _subHeader;
    OffersSubHeader _invalidOffers;
    SceneObject _contentTransform;
    SceneObject _contentInvalidTransform;
    TriggersSection _triggersSection;

    public void Init(FeatureClient? client)
    {
        if (client is null)
        {
            Screen.ShowTabMessage("The Debug OffersManager is null");
            return;
        }
        ShowSource("Offers", client.ConfigResponse, () => client.payload, "Offers Server data copied to clipboard");
        // Copied into an array, so paging works on a fixed list even if the client's own changes.
        _subHeader.Init([.. client.GetActiveFeatures()], _contentTransform);
        _invalidOffers.Init([.. client.GetInvalidFeatures()], _contentInvalidTransform);
        _triggersSection.Init(client);
    }
}

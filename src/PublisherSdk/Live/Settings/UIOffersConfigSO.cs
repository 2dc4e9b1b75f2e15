using Brimvale.Engine.Definitions;
using Brimvale.Engine.Templates;

namespace Zarnok.Live;

/// <summary>The pictures and templates of the publisher's own popups and badges.</summary>
public sealed class UIOffersConfigSO : Definition
{
    const string TAG = "KESTROVA_UI_OFFERS_CONFIG";

    public SpriteDictionarySO? items;
    public SpriteDictionarySO? popups;
    public SpriteDictionarySO? badges;

    /// <summary>A single offer, a wheel, a chain, a set.</summary>
    public Template[] OfferPopups = [];

    public Template[] OfferBadges = [];
    public Template? OfferBadgesManager;

    /// <summary>What the badges' manager is put into.</summary>
    public Template? KestrovaCanvas;

    Lazy<ZarnokLog> _log;

    public string? GetItemImageById(string? id) => Find(items, id, "item images");

    public string? GetPopupImageById(string? id) => Find(popups, id, "popup images");

    public string? GetBadgeIconById(string? id) => Find(badges, id, "badge icons");

    void Construct(Lazy<ZarnokLog> log) => _log = log;

    string? Find(SpriteDictionarySO? pictures, string? id, string what)
    {
        if (pictures != null) return pictures.GetSpriteById(id);
        _log.Value.LogError(Module.NONE, TAG, $"No Scriptable object found for {what}. Please add it to the OffersConfigSO config.");
        return null;
    }
}

/*
 * Frames the shop and decides which page fills it, the guild shop or the offers and currency page.
 * OnShowStart deals with a new visit: it plays the sound, makes room for the raid bar if needed
 * and passes the wanted section to OpenShopSection. That method opens the page and matches the
 * wallet bar and awning to it, and can also be called on its own.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Guild;
using Brimvale.Common.Shop;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Shop;

/// <summary>The frame of the shop: one of its two pages, under the wallets that pay there.</summary>
public sealed class UIShopPanel : UIPanel<ShopPanelData>, IShopPanel
{
    Box _contentParent, _guildBossRaidBottomBar;
    SceneObject _offersCurrencyBar, _guildCurrencyBar;
    Image _awning;
    string _awningSprite = "", _guildAwningSprite = "", _visitSound = "";

    IGuildService _guildService;
    IAudioService _audio;
    float _defaultContentBottomInset;
    ShopPanelData? _visit;

    void Construct(IGuildService guildService, IAudioService audio) => (_guildService, _audio) = (guildService, audio);

    /// <summary>
    /// Has to be read before a visit changes the margin, as the later margins are worked out from
    /// it.
    /// </summary>
    public override void OnPanelCreated() => _defaultContentBottomInset = _contentParent.Margin.Bottom;

    public override void OnShowStart()
    {
        // Back from a screen that covered the shop, the player finds it as they left it.
        if (_visit == (_panelData ??= new ShopPanelData())) return;

        // Kept so that showing the panel again with the same data stops at the check above, and
        // neither plays the sound nor resets the page.
        _visit = _panelData;
        _audio.PlaySfx(_visitSound);
        _guildBossRaidBottomBar.Object.SetActive(_visit.IsOpenedFromGuildBossRaid);
        ReserveSpaceForRaidBossBottomBar(_visit.IsOpenedFromGuildBossRaid);
        // A player without a guild who was sent to the guild shop lands on the offers.
        OpenShopSection(_visit.Section == EShopSectionType.Guild && !_guildService.HasGuild() ? EShopSectionType.Offers : _visit.Section);
    }

    public void OpenShopSection(EShopSectionType section)
    {
        var isGuild = section == EShopSectionType.Guild;
        if (isGuild) _panelService.Open<IGuildShopPanel>(_contentParent.Object);
        else _panelService.Open<IOffersAndCurrencyShopPanel>(_contentParent.Object, new ShopPanelData(section), alwaysOpen: true);

        _offersCurrencyBar.SetActive(!isGuild);
        _guildCurrencyBar.SetActive(isGuild);
        _awning.Sprite = isGuild ? _guildAwningSprite : _awningSprite;
    }

    /// <summary>
    /// Starts from the stored inset and not from the current margin, so repeated visits do not add
    /// up. An inset of 20 and a bar 80 high give 100 each time, and 20 again without the bar.
    /// </summary>
    void ReserveSpaceForRaidBossBottomBar(bool reserve) => _contentParent.Margin =
        _contentParent.Margin with { Bottom = _defaultContentBottomInset + (reserve ? _guildBossRaidBottomBar.Size.Y : 0) };
}

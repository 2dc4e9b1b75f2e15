using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;
using Zarnok.Live.Shop;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Sample;

/// <summary>The screen of the live shop. It is built when live operations are ready, and anew after every reload.</summary>
public sealed class GameShopUI : Component, IGameShop
{
    SceneObject _shopGO;
    Text _shopNameTxt;
    SceneObject _sectionsContainer;
    Template<ShopSectionUI> _sectionPrefab;
    Box _scrollViewRect;
    SceneObject _loadingScreen;
    SpriteDictionarySO _spriteDictionary;

    // They give way to the shop, and look at their offers again when it closes.
    BadgeLoader? _badges;

    readonly List<ShopSectionUI> _sections = [];
    GameShop _gameShop = new();
    Kestrova _kestrova;
    IInstantiator _instantiator;

    public void Init()
    {
        _gameShop = _kestrova.ShopManager.GameShop;
        if (_gameShop.sections.Length == 0) Log.Error("No shop sections found");
        _shopNameTxt.ShowPlain(_gameShop.name);
        _loadingScreen.SetActive(false);
        _sections.ForEach(section => section.Object.Destroy());
        _sections.Clear();
        foreach (var section in _gameShop.sections)
        {
            _sections.Add(_instantiator.Instantiate(_sectionPrefab, _sectionsContainer));
            _sections[^1].Init(section, ShowLoadingScreen, _gameShop, _scrollViewRect, _spriteDictionary);
        }
    }

    public void OpenShop(string sourceId, string sourceName)
    {
        _gameShop.SetSource(sourceId, sourceName);
        _kestrova.Context.Tracker.TrackShopOpened(_gameShop);
        _shopGO.JShowFadeIn();
        _badges?.HideAllBadges();
    }

    public void CloseShop()
    {
        _kestrova.Context.Tracker.TrackShopClosed(_gameShop);
        _shopGO.SetActive(false);
        _badges?.ShowAllBadges();
    }

    public void ShowLoadingScreen() => _loadingScreen.SetActive(true);

    /// <summary>What has just reached its limit goes at once, or it could be bought again.</summary>
    public void HideLoadingScreen(bool success)
    {
        _loadingScreen.SetActive(false);
        if (success) _sections.ForEach(section => section.RefreshProducts());
    }

    protected override void OnStarted()
    {
        if (_kestrova.Settings.isShopEnabled) _kestrova.SubscribeOnInitFinishedEvent(Init);
    }

    protected override void OnDestroyed() => _kestrova.UnSubscribeOnInitFinishedEvent(Init);

    void Construct(Kestrova kestrova, IInstantiator instantiator) => (_kestrova, _instantiator) = (kestrova, instantiator);
}

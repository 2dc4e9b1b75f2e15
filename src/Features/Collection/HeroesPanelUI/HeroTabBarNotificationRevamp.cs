/*
 * Decides whether the Heroes tab shows a badge and which one. The properties each ask the services
 * for one reason, and Refresh combines them from scratch, so no state has to be kept between
 * events. While the badge is enabled, each event it listens to leads to Refresh, directly or
 * through a small handler that drops the event's arguments. An event added in OnEnabled must also
 * be removed in OnDisabled, or a disabled badge would still be called.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Customization;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pets;
using Brimvale.Common.Tutorial;
using Brimvale.UI.Notifications;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.HeroesPanel;

/// <summary>The Heroes tab's badge: a mark for anything new behind it, else an arrow for a level that can be bought.</summary>
public sealed class HeroTabBarNotificationRevamp : NotificationProvider
{
    UIBadge _badge;
    string _upgradeSprite = "";

    IHeroesService _heroes;
    IHeroTokensService _tokens;
    IGearNotificationsService _gear;
    IPetNotificationsService _pets;
    ICustomizationService _cosmetics;
    IMainChapterService _chapters;
    ITutorialService _tutorial;
    IDeckBuildingNotificationsService _decks;
    GameConfig _config;
    HeroWatch? _watch;

    /// <summary>
    /// Pets count only when the config has them and their tutorial is done, so a player who can't
    /// reach them yet sees no mark for them.
    /// </summary>
    bool HasPetNews => _config.PetsConfig.IsEnabled && _tutorial.GetIsPetsCompleted()
        && (_pets.SummonAvailableRevamp || _pets.EquipSlotAvailable || _pets.MiningToolsAvailableRevamp
            || _pets.AllPetNotificationStatesProviders.Any(pet => pet.AnyNotificationActive));

    bool HasGearNews =>
        _tutorial.GetIsGearCompleted() && (_gear.GetGlobalMergeNotificationState() || _gear.GetGlobalEquipNotificationState());

    /// <summary>
    /// Only the equipped hero is asked, which is why a change of equipped hero also refreshes the
    /// badge. If the service finds no such hero, there is no perk to report.
    /// </summary>
    bool HasPerk => _heroes.GetHeroServiceItem(_chapters.GetEquippedHeroId()) is { } hero && _decks.GetHavePerkNotification(hero);

    bool HasUpgrade => _heroes.GetHeroServiceItems().Any(hero => hero.CanLevelUp())
        || (_tutorial.GetIsGearCompleted() && _gear.GetGlobalLevelUpNotificationState());

    void Construct(IHeroesService heroes, IHeroTokensService tokens, IGearNotificationsService gear, IPetNotificationsService pets,
        ICustomizationService cosmetics, IMainChapterService chapters, ITutorialService tutorial, IDeckBuildingNotificationsService decks,
        GameConfig config)
    {
        (_heroes, _tokens, _gear, _pets, _cosmetics) = (heroes, tokens, gear, pets, cosmetics);
        (_chapters, _tutorial, _decks, _config) = (chapters, tutorial, decks, config);
    }

    protected override void OnEnabled()
    {
        _watch = new HeroWatch(_heroes.GetHeroServiceItems(), _heroes, _tokens, Refresh);
        // HeroWatch doesn't listen for tree nodes, so they need their own subscription.
        _heroes.OnHeroTreePerkUnlocked += OnPerkUnlocked;
        _gear.OnLevelUpNotificationsChanged += Refresh;
        _gear.OnEquipNotificationsChanged += Refresh;
        _gear.OnMergeNotificationChanged += Refresh;
        _pets.OnAnyNotificationChanged += Refresh;
        _cosmetics.OnItemUnlocked += OnCosmeticChanged;
        _cosmetics.OnItemSeen += OnCosmeticChanged;
        _chapters.OnEquippedHeroChanged += Refresh;
        _tutorial.OnLessonsChanged += Refresh;
        // Changes made while the badge was disabled raised no Refresh, so it has to catch up here.
        Refresh();
    }

    protected override void OnDisabled()
    {
        _watch?.Dispose();
        _heroes.OnHeroTreePerkUnlocked -= OnPerkUnlocked;
        _gear.OnLevelUpNotificationsChanged -= Refresh;
        _gear.OnEquipNotificationsChanged -= Refresh;
        _gear.OnMergeNotificationChanged -= Refresh;
        _pets.OnAnyNotificationChanged -= Refresh;
        _cosmetics.OnItemUnlocked -= OnCosmeticChanged;
        _cosmetics.OnItemSeen -= OnCosmeticChanged;
        _chapters.OnEquippedHeroChanged -= Refresh;
        _tutorial.OnLessonsChanged -= Refresh;
    }

    void OnPerkUnlocked(IHeroServiceItem hero, IHeroTreePerkServiceItem perk) => Refresh();

    void OnCosmeticChanged(ICustomizationItem item) => Refresh();

    void Refresh()
    {
        var hasNews = HasPetNews || HasGearNews || HasPerk || (_tutorial.GetIsSkinsCompleted() && _cosmetics.HasNewItems());
        // News wins over an upgrade: with both, the arrow's sprite is cleared and the plain mark
        // shows. With neither, the arrow is set but the badge is switched off below.
        _badge.Sprite = hasNews ? null : _upgradeSprite;
        // Nothing shows before the heroes' tutorial is done, whatever the reasons say.
        SetNotificationActive(_tutorial.GetIsHeroesCompleted() && (hasNews || HasUpgrade));
    }
}

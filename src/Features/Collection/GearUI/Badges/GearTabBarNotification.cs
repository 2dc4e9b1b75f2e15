/*
 * Decides whether the gear tab carries a badge and which sprite it shows. While enabled it listens
 * to the gear dots, cosmetics, pets and tutorial, and each event leads to UpdateNotification,
 * which asks all the questions afresh. Nothing is remembered between updates, so the order in
 * which events arrive does not matter. Pets and looks count only once their tutorial is completed,
 * and pets also need their config switch and enough chapters.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Customization;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Gear;
using Brimvale.Common.Pets;
using Brimvale.Common.Tutorial;
using Brimvale.UI.Notifications;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>The badge of the gear tab: a mark for a merge, a new look or the pets; else a better piece to wear; else a level.</summary>
public sealed class GearTabBarNotification : NotificationProvider
{
    UIBadge _badge;
    string _equipSprite = "", _levelUpSprite = "";
    IGearNotificationsService _notifications;
    ICustomizationService _cosmetics;
    IPetNotificationsService _pets;
    IMainChapterService _chapters;
    ITutorialService _tutorial;
    GameConfig _config;

    // Mining tools come before the pets do, and would light a badge that nothing puts out.
    bool HasPets => _config.PetsConfig.IsEnabled && _chapters.GetTopCompletedChapter() + 1 >= _config.PetsConfig.MinLevel
        && _tutorial.GetIsPetsCompleted();

    /// <summary>
    /// HasPets comes first and shuts out the rest. With MinLevel at 5, a top completed chapter of 4
    /// is enough, since 4 + 1 reaches 5.
    /// </summary>
    bool HasPetNews => HasPets && (_pets.SummonAvailable || _pets.EquipSlotAvailable || _pets.MiningToolsAvailable
        || _pets.AllPetNotificationStatesProviders.Any(pet => pet.AnyNotificationActive));

    bool HasNewLooks => _tutorial.GetIsSkinsCompleted() && _cosmetics.HasNewItems();

    void Construct(IGearNotificationsService notifications, ICustomizationService cosmetics, IPetNotificationsService pets,
        IMainChapterService chapters, ITutorialService tutorial, GameConfig config) =>
        (_notifications, _cosmetics, _pets, _chapters, _tutorial, _config) = (notifications, cosmetics, pets, chapters, tutorial, config);

    protected override void OnEnabled()
    {
        _notifications.OnMergeNotificationChanged += UpdateNotification;
        _notifications.OnEquipNotificationsChanged += UpdateNotification;
        _notifications.OnLevelUpNotificationsChanged += UpdateNotification;
        _cosmetics.OnItemUnlocked += OnCosmeticChanged;
        _cosmetics.OnItemSeen += OnCosmeticChanged;
        _pets.OnAnyNotificationChanged += UpdateNotification;
        _tutorial.OnLessonsChanged += UpdateNotification;
        // Catches up with whatever changed while the badge was disabled and not listening.
        UpdateNotification();
    }

    protected override void OnDisabled()
    {
        _notifications.OnMergeNotificationChanged -= UpdateNotification;
        _notifications.OnEquipNotificationsChanged -= UpdateNotification;
        _notifications.OnLevelUpNotificationsChanged -= UpdateNotification;
        _cosmetics.OnItemUnlocked -= OnCosmeticChanged;
        _cosmetics.OnItemSeen -= OnCosmeticChanged;
        _pets.OnAnyNotificationChanged -= UpdateNotification;
        _tutorial.OnLessonsChanged -= UpdateNotification;
    }

    void OnCosmeticChanged(ICustomizationItem item) => UpdateNotification();

    void UpdateNotification()
    {
        var hasNews = _notifications.GetGlobalMergeNotificationState() || HasNewLooks || HasPetNews;
        var equip = _notifications.GetGlobalEquipNotificationState();
        // The first match wins: news clears the sprite even if a better piece waits, and equip
        // beats level-up. The level-up sprite is also set when nothing is lit, which does not show
        // because the next line then turns the badge off.
        _badge.Sprite = hasNews ? null : equip ? _equipSprite : _levelUpSprite;
        SetNotificationActive(hasNews || equip || _notifications.GetGlobalLevelUpNotificationState());
    }
}

/*
 * Lights a badge while the gear service reports at least one merge, equip or level-up state. It
 * listens only between enabling and disabling, so Refresh also runs on enabling to catch up with
 * changes made in the meantime. The service is optional, and without it the badge stays off.
 */
using Brimvale.Common.Gear;

namespace Brimvale.UI.HeroesPanel;

/// <summary>The badge of the way to the gear: something can be merged, worn or levelled.</summary>
public sealed class UIButtonGearNotification : Component
{
    SceneObject _notification;
    IGearNotificationsService? _news;

    void Construct(IGearNotificationsService? news = null) => _news = news;

    protected override void OnEnabled()
    {
        _news?.OnLevelUpNotificationsChanged += Refresh;
        _news?.OnEquipNotificationsChanged += Refresh;
        _news?.OnMergeNotificationChanged += Refresh;
        Refresh();
    }

    protected override void OnDisabled()
    {
        _news?.OnLevelUpNotificationsChanged -= Refresh;
        _news?.OnEquipNotificationsChanged -= Refresh;
        _news?.OnMergeNotificationChanged -= Refresh;
    }

    void Refresh() => _notification.SetActive(_news != null && (_news.GetGlobalMergeNotificationState()
        || _news.GetGlobalEquipNotificationState() || _news.GetGlobalLevelUpNotificationState()));
}

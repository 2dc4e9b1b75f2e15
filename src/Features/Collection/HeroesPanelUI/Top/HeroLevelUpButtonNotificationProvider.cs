using Brimvale.Common.Heroes;
using Brimvale.UI.Notifications;

namespace Brimvale.UI.HeroesPanel;

/// <summary>On the button that raises a hero. The hero's view sets the hero again whenever anything about it changes.</summary>
public sealed class HeroLevelUpButtonNotificationProvider : NotificationProvider
{
    public void SetHeroServiceItem(IHeroServiceItem hero) => SetNotificationActive(hero.CanLevelUp());
}

using Brimvale.Common.Heroes;

namespace Brimvale.UI.Widgets;

/// <summary>The base of the badges on the hero screen's shortcuts.</summary>
public abstract class AUIHeroTopPanelNotification : Component
{
    protected IHeroServiceItem? _heroServiceItem;

    public virtual void SetHeroServiceItem(IHeroServiceItem heroServiceItem) => _heroServiceItem = heroServiceItem;
}

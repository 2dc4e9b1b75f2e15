using Brimvale.Common.Heroes;
using Brimvale.UI.Notifications;

namespace Brimvale.UI.HeroesPanel;

/// <summary>The badge of the heroes' tab: the next level of some hero can be paid.</summary>
public sealed class HeroesTabNotificationProvider : NotificationProvider
{
    IHeroesService _heroes;
    IHeroTokensService _tokens;
    HeroWatch? _watch;

    void Construct(IHeroesService heroes, IHeroTokensService tokens) => (_heroes, _tokens) = (heroes, tokens);

    protected override void OnEnabled()
    {
        _watch = new HeroWatch(_heroes.GetHeroServiceItems(), _heroes, _tokens, Refresh);
        Refresh();
    }

    protected override void OnDisabled() => _watch?.Dispose();

    void Refresh() => SetNotificationActive(_heroes.GetHeroServiceItems().Any(hero => hero.CanLevelUp()));
}

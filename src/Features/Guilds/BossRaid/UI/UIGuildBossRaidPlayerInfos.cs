/*
 * Fills the card with the hero whose ID the transition service holds, and with the player's own
 * name. It does so when enabled and whenever Refresh is called. It doesn't listen for a change of
 * hero, so a new choice made while the card is shown needs a call to Refresh.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Players;
using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;
using Brimvale.UI.Units;

namespace Brimvale.UI.Guilds;

/// <summary>Who fights the boss: the player and the hero he chose. A card may leave out any of it.</summary>
public sealed class UIGuildBossRaidPlayerInfos : Component
{
    UIUnitDisplay? _unitDisplay;
    Image? _unitIcon;
    Text? _playerName, _playerLevel;
    string _levelTextTemplate = "raid.level";

    IUserInfoService _users;
    IHeroesService _heroes;
    IGuildBossRaidTransitionService _transition;

    void Construct(IUserInfoService users, IHeroesService heroes, IGuildBossRaidTransitionService transition) =>
        (_users, _heroes, _transition) = (users, heroes, transition);

    public void Refresh()
    {
        // Without a hero for that ID nothing is touched, not even the player's name.
        if (_heroes.GetHeroServiceItem(_transition.GetSelectedHeroID()) is not { } hero) return;
        // Not awaited: the texts and the icon are filled in while the unit loads, and a failure is
        // only logged.
        _unitDisplay?.DisplayUnitAsync(hero.GetDefinition()).LogFailure();
        _unitIcon?.Sprite = hero.GetDefinition().GetPreviewIconHead();
        _playerName?.ShowPlayerName(_users.GetPlayerUserInfo());
        _playerLevel?.SetKey(_levelTextTemplate, hero.GetLevel());
    }

    protected override void OnEnabled() => Refresh();
}

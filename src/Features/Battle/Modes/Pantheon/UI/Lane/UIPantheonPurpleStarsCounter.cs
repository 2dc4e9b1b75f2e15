/*
 * Shows the wallet's purple stars during bonus waves and fades out in the others. While enabled it
 * listens to the wave and the balance, and offers its icon to the events container as the target
 * for purple stars; disabling takes all of this back. _shown holds the last balance displayed,
 * which tells a gain from a loss.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.PurpleStars;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>The purple stars that victory waves have brought so far.</summary>
public sealed class UIPantheonPurpleStarsCounter : Component
{
    const int MIN_VALUE_TO_START_FORMATTING = 10000;

    CanvasGroup _canvasGroup;
    Transform _purpleStarsIconTarget;
    UICounter _purpleStarsText;

    IPantheonBattleLevelBehaviour _battle;
    IPurpleStarsWalletService _wallet;
    GameConfig _gameConfig;
    InGameEventsContainer _events;
    int _shown;

    void Construct(IPantheonBattleLevelBehaviour battle, IPurpleStarsWalletService wallet, GameConfig gameConfig,
        InGameEventsContainer events) => (_battle, _wallet, _gameConfig, _events) = (battle, wallet, gameConfig, events);

    protected override void OnEnabled()
    {
        _battle.OnWaveNumberChanged += RefreshVisibility;
        _wallet.OnBalanceChanged += ShowBalance;
        _events.SetPurpleStarsTarget(_purpleStarsIconTarget);
        RefreshVisibility();
        // _shown is set while the argument is evaluated, before the method compares, so the
        // balance found on enabling does not count as a gain and causes no swell.
        ShowBalance(_shown = _wallet.CurrentBalance);
    }

    protected override void OnDisabled()
    {
        _battle.OnWaveNumberChanged -= RefreshVisibility;
        _wallet.OnBalanceChanged -= ShowBalance;
        _events.SetPurpleStarsTarget(null);
    }

    void RefreshVisibility() => _canvasGroup.FadeTo(_battle.IsBonusWave ? 1 : 0, 0.25f);

    void ShowBalance(int balance)
    {
        // Only a rise swells the text: from 40 to 55 it does, from 55 to 30 the number just
        // changes.
        if (balance > _shown) _purpleStarsText.Swell();
        _shown = balance;
        _purpleStarsText.Value = _gameConfig.BounceAndCollect2DConfig.AreVisualChangesEnabled
            ? NumberFormatter.Format(balance, MIN_VALUE_TO_START_FORMATTING, monospace: true)
            : $"{balance}";
    }
}

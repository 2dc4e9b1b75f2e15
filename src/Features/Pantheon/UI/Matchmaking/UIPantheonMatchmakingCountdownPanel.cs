/*
 * Fills both sides with a hero's name and starting cards, has the halves slam together, and counts
 * down in real seconds. The heroes are read from the halves, so names and cards belong to the
 * illustrations shown. When the count is over, the routine calls OnCountdownFinished from the
 * panel data and closes the panel.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Features.Pantheon.Opponents;
using Brimvale.UI.Cards;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>Counts down to the first wave, and shows the cards that both heroes bring.</summary>
public sealed class UIPantheonMatchmakingCountdownPanel : UIPanel<UIPantheonMatchmakingCountdownPanelData>,
    IUIPantheonMatchmakingCountdownPanel
{
    UIPantheonVersusHalves _halves;
    Text _countdownText, _playerNameText, _opponentNameText;
    SceneObject _playerCardsContainer, _opponentCardsContainer;
    Template<RevampUISkillCardItem> _cardItemPrefab;
    float _duration = 3.25f;
    int _countdownStartValue = 3;

    PantheonStartingCards _startingCards;
    ICardUpgradeService _cardUpgrades;
    IInstantiator _instantiator;
    IAudioService _audio;

    void Construct(
        PantheonStartingCards startingCards, ICardUpgradeService cardUpgrades, IInstantiator instantiator, IAudioService audio) =>
        (_startingCards, _cardUpgrades, _instantiator, _audio) = (startingCards, cardUpgrades, instantiator, audio);

    public override void OnShowStart()
    {
        ShowSide(_halves.PlayerHero, _playerNameText, _playerCardsContainer, isBotLane: false);
        ShowSide(_halves.OpponentHero, _opponentNameText, _opponentCardsContainer, isBotLane: true);
        _halves.SlamTogether();
        StartRoutine(CountDown());
    }

    void ShowSide(IHeroDefinition? hero, Text name, SceneObject container, bool isBotLane)
    {
        // Without a hero the side keeps its name text and gets no cards.
        if (hero == null) return;
        name.Key = hero.GetNameKey();
        foreach (var card in _startingCards.GetPreselectedCards(hero.GetDefinitionId(), isBotLane))
        {
            // A card with no upgrade entry is shown at level 1.
            _instantiator.Instantiate(_cardItemPrefab, container)
                .SetData(card, _cardUpgrades.GetServiceItem(card.GetDefinitionId())?.Level ?? 1);
        }
    }

    IEnumerator CountDown()
    {
        var value = _countdownStartValue;
        // The duration is compared with whole seconds, so 3.25 lets rounds 0, 1, 2 and 3 run. They
        // show 3, 2, 1 and 0, and the end comes after four seconds.
        for (var elapsed = 0; elapsed < _duration; elapsed++)
        {
            _countdownText.Value = $"{value}";
            _countdownText.Transform.JShowScalePop();
            _audio.PlaySfx("counter-tick");
            yield return Wait.RealSeconds(1);
            value = Math.Max(0, value - 1);
        }
        // The callback runs before Close, while the panel is still open.
        _panelData?.OnCountdownFinished?.Invoke();
        Close();
    }
}

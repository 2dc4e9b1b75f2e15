/*
 * Ends a card choice: with one card, with all cards for a video, with a developer's pick or with
 * none. Each of these paths must first win TryEndSelection, which locks the panel, so that a
 * second press buys nothing. The purchase itself goes to the panel data; Take then starts the
 * motions of the cards, and a routine closes the panel when the pick has played out.
 */
using System.Collections;
using Brimvale.Common.SkillCards;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.CardsUI;

public partial class RevampSelectSkillPanel
{
    const float SecondsToClose = 0.12f;

    void SkillSelectCallback(RevampUISkillItem item, bool isForRV)
    {
        if (!TryEndSelection()) return;

        var luck = new List<string>();
        var price = _panelData.GetSkillPrice(item.Skill);
        if (isForRV)
        {
            // The video covers only what the purse lacks: at a price of 50 with 30 balls, 30 are
            // paid.
            price = Math.Min(price, _panelData.GetCurrentBalls());
            _chapterBattle.SetExpensiveRVUsedCount(_chapterBattle.GetExpensiveRVUsedCount() + 1);
            _chapterBattle.RegisterTakenSkillCardPurchase(item.Skill.GetDefinitionId());
        }
        else if (_panelData.ChanceToGetSkillForFree > World.Random.Value() && price > 0)
        {
            // Only a price above zero can be waived; a negative one pays the player and stays as
            // it is.
            price = 0;
            luck.Add(_localization.GetTranslation("choice.gotForFree"));
        }

        List<RevampUISkillItem> taken = [item];
        if (_panelData.ChanceToPickAllSkillsWhenPickingOne > World.Random.Value())
        {
            // The other cards come on top at no cost, since the price stays that of the pressed
            // card.
            taken.AddRange(_activeItems.Where(other => other != item));
            luck.Add(_localization.GetTranslation("choice.gotAll"));
        }

        Take(taken, price, isGetAllForRV: false);
        if (luck.Count > 0) _messages.ShowMessage(string.Join('\n', luck));
    }

    void PickAllSkillsForRVCallback()
    {
        if (TryEndSelection()) Take(_activeItems, price: 0, isGetAllForRV: true);
    }

    void CheatPickSelectedSkill(ISkillCardDefinition card)
    {
        if (!TryEndSelection()) return;
        _panelData.BuySkills(new BuySkillsData([card], BallsToPay: 0, IsExtraSelection: _panelData.IsExtraSkillSelection));
        Close();
    }

    // The cards on show give way to an offer that the battle remembers.
    void TestSkillProbability()
    {
        if (_isSkillSelected) return;
        UICheatSkillPicker.TestSkillProbability(() => _panelData.RerollSkills(true), World.Log);
        RerollForFree();
    }

    void BUTTON_GoOn()
    {
        if (!TryEndSelection()) return;
        _panelData.BuySkills(new BuySkillsData([], BallsToPay: 0));
        Close();
    }

    bool TryEndSelection()
    {
        if (_isSkillSelected) return false;
        // The flag also tells HoldActions, which may still be waiting, not to switch the buttons
        // back on.
        _isSkillSelected = true;
        _actions.Interactable = false;
        _actions.FadeTo(0, 0.15f);
        _chapterBattle.AddCardSelectionDuration((float)(Clock.RealTime - _cardSelectionStartTime));
        return true;
    }

    void Take(List<RevampUISkillItem> taken, int price, bool isGetAllForRV)
    {
        List<ISkillCardDefinition> cards = [.. taken.Select(item => item.Skill)];
        // Bought before anything is shown, because the purse, the stars and the deck count are
        // read back after the purchase.
        _panelData.BuySkills(new BuySkillsData(cards, price, isGetAllForRV, _panelData.IsExtraSkillSelection));
        _audio.PlayOneShotSFX(_audioHolder.SkillSelected);
        ShowBalls();
        foreach (var item in _activeItems)
        {
            if (taken.Contains(item)) item.AnimatePick(_deckButton.Transform, taken.Count == 1 ? _stage : null);
            else item.AnimateLeave();
        }

        // A card whose count is still zero after the purchase was used up at once, so the deck
        // button gets no punch for it.
        StartRoutine(CloseAfterPick(staysInDeck: cards.Any(card => _panelData.GetSkillActivationCount(card) > 0)));
    }

    IEnumerator CloseAfterPick(bool staysInDeck)
    {
        yield return Wait.RealSeconds(RevampUISkillItem.PickSeconds);
        if (staysInDeck)
        {
            ShowDeckCount();
            _deckButton.Transform.JPunch(new Vector2(0.3f));
            World.Effects.Play("card-act", _deckButton.Transform).Scaled(0.7f);
            yield return Wait.RealSeconds(SecondsToClose);
        }

        Close();
    }
}

/*
 * Leads the two sides through their purchases one after the other. OnEnter hands out energy and
 * starts the player's choice, the player's finish starts the opponent's, and the opponent's finish
 * leaves the state. OnExit takes back the handlers and the reduced view of the battle area.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Pantheon;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Gives both sides the wave's energy, and lets first the player and then the opponent buy cards.</summary>
public sealed class PantheonSelectSkillState(IPantheonBattleLevelBehaviour battle, IGameSpeedHandler speed, IPantheonBattleConfig config,
    IMusicService music, AudioHolder sounds) : PantheonMatchState(battle)
{
    public override void OnEnter()
    {
        Battle.UpdateBattleAreaVisibility(EBattleAreaVisibility.MinVisibility);
        Battle.ClearWaveLaneSharingData();
        speed.SetSpeedMode(SpeedMode.Other);
        music.PlayMusicAsync(sounds.SelectingSkillMusic).LogFailure();
        // Subscribed before the player's turn is started, since a side could finish within that
        // call.
        Player.OnSkillSelectionFinished += OnPlayerFinished;
        Opponent.OnSkillSelectionFinished += OnOpponentFinished;
        // The energy must arrive before the choice starts, because offers are drawn and priced
        // against what a side holds. A fallen lane gets none.
        foreach (var lane in LanesInPlay) lane.AddExperienceBalls(config.EnergyAmountPerWave);
        Battle.RaiseSkillsSelectionStarted();
        Player.GotoSelectSkillStateAndFight();
    }

    public override void OnExit()
    {
        Player.OnSkillSelectionFinished -= OnPlayerFinished;
        Opponent.OnSkillSelectionFinished -= OnOpponentFinished;
        Battle.RaiseSkillsSelectionFinished();
        Battle.UpdateBattleAreaVisibility(EBattleAreaVisibility.BestVisibility);
    }

    void OnPlayerFinished()
    {
        var skills = Player.PantheonPlayerSkills;
        Battle.SetPlayerOneWaveShownCards(skills.LastShownSkillsSelection, skills.SelectedForPurchaseSkillsData?.SkillsToBuy);
        // What the player buys leaves the deck before the opponent's turn starts. Without purchase
        // data the list passed on is null.
        Battle.RemoveHexCardsFromDeck(skills.SelectedForPurchaseSkillsData?.SkillsToBuy);
        Opponent.GotoSelectSkillStateAndFight();
    }

    void OnOpponentFinished()
    {
        Battle.RemoveHexCardsFromDeck(Opponent.PantheonPlayerSkills.SelectedForPurchaseSkillsData?.SkillsToBuy);
        Exit();
    }
}

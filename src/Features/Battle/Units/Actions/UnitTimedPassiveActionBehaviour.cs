namespace Brimvale.Features.Battle.Units;

/// <summary>A passive action that runs on a schedule of turns and may count down to it in the unit's status row.</summary>
public abstract class UnitTimedPassiveActionBehaviour : UnitPassiveActionBehaviour
{
    protected PassiveActionTurnTiming _passiveActionTurnTiming = new();

    HUDStatusEffectBehaviour? _hud;
    Stat? _turnCounter;

    protected int CurrentTurn => (int)BigFloat.RoundToInt(Unit.GetStat(SA.TurnsCounter));

    public override bool CanUse() => base.CanUse() && _passiveActionTurnTiming.IsTimingValid(CurrentTurn);

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        unit.WhenInitialized(SetupTimedIcon);
    }

    protected override void OnDisabled()
    {
        if (Unit != null) Unit.OnInitialize -= SetupTimedIcon;
        if (_turnCounter != null) _turnCounter.OnValueChanged -= UpdateTimedIcon;
    }

    void SetupTimedIcon()
    {
        if (_hud != null || _passiveActionTurnTiming is not { TimingMode: not TurnTimingMode.None, Icon: { } icon }) return;

        _hud = Unit.UnitEffectsBehaviour.CreateHUD();
        _hud?.Initialize(icon, _passiveActionTurnTiming.GetRemaingTurnCount(CurrentTurn), EffectPolarity.Positive, isVisible: true);

        // Following the counter itself, the icon is right whether it or the counter hears of the turn's end first.
        _turnCounter = Unit.Stats.GetStat(SA.TurnsCounter);
        _turnCounter.OnValueChanged += UpdateTimedIcon;
    }

    void UpdateTimedIcon(BigFloat turns) => _hud?.ChangeValue(_passiveActionTurnTiming.GetRemaingTurnCount(CurrentTurn), isVisible: true);
}

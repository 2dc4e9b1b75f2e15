using Brimvale.Common.Audio;
using Brimvale.Core.PanelService;
using Brimvale.UI.Battle.Results;
using Brimvale.UI.Panels;
using Brimvale.UI.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>What the ends of a match share: the ribbon drops in, the jingle plays, and the way on comes last.</summary>
public abstract class PantheonResultPanel<T> : UIPanel<T> where T : UIPanelData
{
    const float SecondsBeforeButton = 0.6f;

    protected UIUnitDisplay _hero;
    Transform _ribbon;
    SceneObject _closeButton;
    string _jingle;

    IMusicService _music;

    protected abstract Action? OnPanelClose { get; }

    void Construct(IMusicService music) => _music = music;

    public override void OnShowStart()
    {
        _music.PlayMusicAsync(_jingle).LogFailure();
        _music.PauseMusic(false);
        _ribbon.LocalPosition = new Vector2(0, -260);
        _ribbon.MoveLocalTo(Vector2.Zero, 0.4f).Eased(Ease.EaseOutBack).InRealTime();
        ShowButtonAfter(SecondsBeforeButton);
    }

    protected override void OnHideEnd() => OnPanelClose?.Invoke();

    protected void ShowButtonAfter(float seconds)
    {
        World.Tweens.Kill(_closeButton);
        _closeButton.SetActive(false);
        World.Tweens.Call(seconds, () => _closeButton.JShowScalePop()).InRealTime().BoundTo(_closeButton);
    }

    protected static string Signed(long change) => change >= 0 ? $"+{change}" : $"{change}";

    void BUTTON_OnCloseClick()
    {
        // The lanes must not flash up between the panel and the way home.
        _panelService.Open<ResultCurtain>();
        Close();
    }
}

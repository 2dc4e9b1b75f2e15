using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.GearChests;

/// <summary>A chest that trembles, springs open and hands what has been granted to the reward panel.</summary>
public sealed class UIGearChestPicture : Component
{
    const float TrembleSeconds = 0.4f, OpenSeconds = 0.55f;

    Image _picture;
    string _closedSprite = "", _openSprite = "";

    /// <summary>Covers the screen while the chest opens.</summary>
    SceneObject _blocker;

    IPanelService _panels;
    IAudioService _audio;

    public bool IsOpening => _blocker.ActiveSelf;

    void Construct(IPanelService panels, IAudioService audio) => (_panels, _audio) = (panels, audio);

    public void Open(IEnumerable<IRewardInfo> granted)
    {
        if (IsActiveAndEnabled) StartRoutine(Show([.. granted]));
        else _panels.Open<IRewardPanel>(new UIRewardPanelData([.. granted]));
    }

    protected override void OnEnabled() => Shut();

    IEnumerator Show(List<IRewardInfo> granted)
    {
        _blocker.SetActive(true);
        _audio.PlaySfx("chest-shake");
        _picture.Transform.KillTweens(complete: true);
        _picture.Transform.PunchRotation(12, TrembleSeconds).InRealTime();
        yield return Wait.RealSeconds(TrembleSeconds);

        _picture.Sprite = _openSprite;
        _picture.Transform.JPunch(new(0.18f));
        _audio.PlaySfx("chest-open");
        World.Effects.Play("chest-open", Transform);
        yield return Wait.RealSeconds(OpenSeconds);

        _blocker.SetActive(false);
        _panels.Open<IRewardPanel>(new UIRewardPanelData(granted, Shut));
    }

    void Shut()
    {
        _picture.Sprite = _closedSprite;
        _blocker.SetActive(false);
    }
}

/*
 * Shows one IMiningServiceItem and follows it through events. A blow arrives in steps: the item
 * first reports a claimed reward, if there is one, then its new HP, which redraws the block and
 * sets _wasHit. The sound and chips wait until the mining service reports the whole blow, because
 * only then is it known whether it came from quick mining. Construct must run before Initialize,
 * which subscribes to both the item and the service; OnDestroyed undoes this.
 */
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.Mining;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Mining;

/// <summary>One block as it is seen: its shape, its cracks, what lies in it, and the chips that a blow knocks off.</summary>
public sealed class UIMiningBlockBehaviour : Component
{
    MiningInfoProvider _miningInfoProvider;
    Image _background;
    SceneObject _crack;
    UIProgressBar _hpSlider;
    UIRewardDisplay _smallRewardDisplay, _largeRewardDisplay;
    SceneObject _smallRewardHolder, _largeRewardHolder;
    string _earthEffect = "", _stoneEffect = "", _crackEffect = "", _quickEffect = "", _findEffect = "";
    string _destroyBlockSFX = "", _destroyTwoHPBlockSFX = "", _crackSFX = "";

    IMiningService _miningService;
    IRewardIconsService _rewardIconsService;
    IAudioService _audioService;
    IMiningServiceItem _miningServiceItem;
    Box _effects;

    // A broken block is a hollow, so what it was made of has to be remembered.
    bool _isStone;
    /// <summary>
    /// True from a change of HP until the service reports the blow that caused it.
    /// </summary>
    bool _wasHit;

    public Vector2 Middle => GetComponent<Box>()!.ScreenRect.Center;

    void Construct(IMiningService miningService, IRewardIconsService rewardIconsService, IAudioService audioService) =>
        (_miningService, _rewardIconsService, _audioService) = (miningService, rewardIconsService, audioService);

    /// <param name="block">What it shows.</param>
    /// <param name="effects">Where its chips fly: in front of all blocks.</param>
    public void Initialize(IMiningServiceItem block, Box effects)
    {
        (_miningServiceItem, _effects, _isStone) = (block, effects, block.GetBlockType() == MiningBlockType.TwoHPBlock);
        block.OnConnectionTypeChanged += UpdatePicture;
        block.OnCurrentHPChanged += OnHit;
        block.OnRewardClaimed += FlyReward;
        _miningService.BlocksDestroyed += OnBlocksDestroyed;
        _miningService.BlocksDestroyedByQuickMining += OnRowDestroyed;
        UpdatePicture();
        UpdateHP();
        UpdateReward();
    }

    public bool IsValid() => _miningServiceItem.IsValid();

    public IMiningServiceItem GetMiningServiceItem() => _miningServiceItem;

    protected override void OnDestroyed()
    {
        // A view that was destroyed before Initialize has no item and has subscribed to nothing.
        if (_miningServiceItem == null) return;
        _miningServiceItem.OnConnectionTypeChanged -= UpdatePicture;
        _miningServiceItem.OnCurrentHPChanged -= OnHit;
        _miningServiceItem.OnRewardClaimed -= FlyReward;
        _miningService.BlocksDestroyed -= OnBlocksDestroyed;
        _miningService.BlocksDestroyedByQuickMining -= OnRowDestroyed;
    }

    /// <summary>
    /// The picture depends on both type and connection, so a new shape and a blow both lead here. A
    /// hollow gets no sprite.
    /// </summary>
    void UpdatePicture() =>
        _background.Sprite = _miningInfoProvider.GetIcon(_miningServiceItem.GetBlockType(), _miningServiceItem.GetConnectionType());

    /// <summary>
    /// The item changes its type before it reports its HP, so a broken block is already drawn as a
    /// hollow here.
    /// </summary>
    void OnHit()
    {
        _wasHit = true;
        UpdatePicture();
        UpdateHP();
    }

    void UpdateHP()
    {
        // Cracks and bar show only on damaged blocks: 1 of 2 HP shows both, 2 of 2 hides them.
        var (hp, full) = (_miningServiceItem.GetCurrentHP(), _miningService.GetBlockMaxHP(_miningServiceItem.GetBlockType()));
        _crack.SetActive(hp < full);
        _hpSlider.Object.SetActive(hp < full);
        if (hp < full) _hpSlider.SetProgress(hp, full);
    }

    /// <summary>
    /// A reward inside a block is shown small, one lying in a hollow large. It need not move from
    /// one to the other, since the blow that breaks a block also claims its reward.
    /// </summary>
    void UpdateReward()
    {
        var reward = _miningServiceItem.GetReward();
        var isInTheOpen = _miningServiceItem.GetBlockType() == MiningBlockType.Empty;
        _smallRewardHolder.SetActive(reward != null && !isInTheOpen);
        _largeRewardHolder.SetActive(reward != null && isInTheOpen);
        if (reward != null) (isInTheOpen ? _largeRewardDisplay : _smallRewardDisplay).Display(reward);
    }

    void FlyReward(List<IRewardInfo> granted)
    {
        // Done even for an inactive view, so the reward is gone when it is shown again. The item
        // has dropped the reward by now, so both holders are hidden.
        UpdateReward();
        if (!IsActiveAndEnabled) return;
        _rewardIconsService.AnimateRewards(granted.ConvertAll(reward => new RewardIconData(reward, Middle)));
        Play(_findEffect);
    }

    void OnBlocksDestroyed(List<IMiningServiceItem> blocks) => ShowBlow(blocks, isQuick: false);

    void OnRowDestroyed(List<IMiningServiceItem> blocks) => ShowBlow(blocks, isQuick: true);

    // The lists also hold hollows, from which nothing can be knocked off.
    void ShowBlow(List<IMiningServiceItem> blocks, bool isQuick)
    {
        // Passes over blocks that the blow listed but did not hurt, and blows that hit other
        // blocks.
        if (!_wasHit || !blocks.Contains(_miningServiceItem)) return;
        // Cleared before the check for activity, or a view hidden during a blow would play it with
        // a later one.
        _wasHit = false;
        if (!IsActiveAndEnabled) return;

        // With HP left the block only cracks and is shaken. At 0 it breaks, and _isStone chooses
        // the sound and chips, as its type is Empty by then.
        var holds = _miningServiceItem.GetCurrentHP() > 0;
        _audioService.PlaySfx(holds ? _crackSFX : _isStone ? _destroyTwoHPBlockSFX : _destroyBlockSFX);
        Play(holds ? _crackEffect : _isStone ? _stoneEffect : _earthEffect);
        if (isQuick) Play(_quickEffect);
        if (holds) Transform.JPunch(new Vector2(0.08f, -0.1f));
    }

    /// <summary>
    /// Middle is a point on the screen, so it is converted into the space of the box that holds the
    /// effects.
    /// </summary>
    void Play(string effect) => World.Effects.Play(effect, _effects.Transform, _effects.FromScreen(Middle));
}

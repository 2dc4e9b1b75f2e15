/*
 * Turns the pointer on the board into the use of a tool, and the service's events into changes on
 * the screen. OnPointerOver marks what the selected tool would hit; OnPointerUp claims a reward,
 * refuses, or buys one use, upon which ApplyTool keeps the panel busy until the work is done.
 * Events are heard from OnEnabled to OnDisabled. Touches are taken only from the end of showing to
 * the start of hiding, and not while a popup opened from here is up.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Haptics;
using Brimvale.Common.Localization;
using Brimvale.Common.Mining;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Rewards;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Mining;

/// <summary>The mine's screen. This part chooses the tool and aims it.</summary>
public sealed partial class UIMiningPanel : UIPanel, IMiningPanel
{
    UIMiningBoard _board;
    List<UIMiningToolBehaviour> _tools = [];
    UIMiningInputHandler _touchHandler;
    StringWithTranslation _notEnoughToolsError, _canNotUseToolNowError, _outOfReachError, _nothingToDigError;
    string _refusalSound = "";

    IMiningService _miningService;
    IMiningToolsService _miningToolsService;
    IInstantiator _instantiator;
    ILocalizationService _localizationService;
    IPopupTextMessageService _popupTextMessageService;
    IRewardIconsService _rewardIconsService;
    IHapticService _hapticService;
    IAudioService _audioService;
    MiningToolType _selectedTool;
    /// <summary>
    /// The block that the highlight was drawn for, or null when there is none. It spares a redraw
    /// while the pointer stays on one block.
    /// </summary>
    IMiningServiceItem? _selectedBlock;

    /// <summary>
    /// Guards whatever looks up a block or a reward, since the service may have no blocks yet.
    /// </summary>
    bool HasGrid => _miningService.GetMiningBlocks().Count > 0;

    void Construct(IMiningService mine, IMiningToolsService tools, IInstantiator instantiator, ILocalizationService localization,
        IPopupTextMessageService messages, IRewardIconsService icons, IHapticService haptics, IAudioService audio)
    {
        (_miningService, _miningToolsService, _instantiator, _localizationService) = (mine, tools, instantiator, localization);
        (_popupTextMessageService, _rewardIconsService, _hapticService, _audioService) = (messages, icons, haptics, audio);
    }

    public override void OnShowStart()
    {
        UpdateDisplay();
        foreach (var tool in _tools) tool.Initialize(OnMiningToolClick);
        // Takes the same way as a click, so every button draws its selection; the buttons had to
        // be initialized first.
        OnMiningToolClick(MiningToolType.Pickaxe);
    }

    protected override void OnShowEnd()
    {
        _touchHandler.Initialize(OnPointerOver, OnPointerUp, OnPointerExit);
        _touchHandler.Activate(true);
    }

    // What is paid for is dug at once. A game that ends here digs it at its next start.
    protected override void OnHideStart()
    {
        _touchHandler.Activate(false);
        // The routine has to end before FinishDigging settles what is owed, or it could land the
        // same blows afterwards.
        StopApplying();
        _miningService.FinishDigging();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _miningService.OnBlocksCreated += UpdateDisplay;
        _miningService.OnBlocksAdded += _board.AddBlocks;
        _miningService.OnDepthChanged += MoveDown;
        _miningService.OnMiningRewardsChanged += UpdateMiningReward;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _miningService.OnBlocksCreated -= UpdateDisplay;
        _miningService.OnBlocksAdded -= _board.AddBlocks;
        _miningService.OnDepthChanged -= MoveDown;
        _miningService.OnMiningRewardsChanged -= UpdateMiningReward;
        StopApplying();
    }

    void UpdateDisplay()
    {
        // Running work holds blocks of the old grid, so it ends before the board is rebuilt.
        StopApplying();
        _selectedBlock = null;
        _board.Rebuild();
        if (!HasGrid) return;
        // StopApplying has dropped the waiting steps, so taking the full depth here counts no row
        // twice.
        _currentDepth = _miningService.GetDepth();
        UpdateDepth();
        UpdateMiningReward();
    }

    void OnMiningToolClick(MiningToolType toolType)
    {
        _selectedTool = toolType;
        foreach (var tool in _tools) tool.UpdateSelection(toolType);
    }

    void OnPointerOver(float x, float y)
    {
        if (IsBusy || !HasGrid) return;
        var block = _miningService.GetMiningBlock(x, y);
        // Only the pickaxe depends on the block aimed at; the other tools count as having an
        // effect anywhere.
        var willBeAffected = _selectedTool != MiningToolType.Pickaxe || block.CanBeHit();

        // A mouse that only passes over the board is not warned.
        if (block.CanClaimReward() || (!willBeAffected && !_touchHandler.IsPressed)) OnPointerExit();
        else if (block != _selectedBlock)
        {
            _selectedBlock = block;
            Highlight(_miningService.GetBlocksForTool(_selectedTool, block), willBeAffected);
        }
    }

    void OnPointerUp(float x, float y)
    {
        // Comes before every return, so the mark goes even when the release is refused.
        OnPointerExit();
        if (!HasGrid) return;
        var block = _miningService.GetMiningBlock(x, y);
        // The order decides the answer: while busy even a reward cannot be claimed, and a reward
        // is claimed whatever tool is selected.
        if (IsBusy) Refuse(_canNotUseToolNowError);
        else if (block.CanClaimReward()) block.ClaimReward();
        else if (_selectedTool == MiningToolType.Pickaxe && !block.CanBeHit())
            Refuse(block.GetCurrentHP() > 0 ? _outOfReachError : _nothingToDigError);
        else
        {
            _miningToolsService.TryPurchase(_selectedTool, () => ApplyTool(_selectedTool, block), () => Refuse(_notEnoughToolsError));
            // Bomb and drill are chosen anew for each use, paid or refused. The lambda above reads
            // _selectedTool when it runs, so this reset must stay below the purchase.
            OnMiningToolClick(MiningToolType.Pickaxe);
        }
    }

    void OnPointerExit()
    {
        if (_selectedBlock == null) return;
        _selectedBlock = null;
        // With true, the selected tool's button also hides its unavailable icon.
        Highlight(null, willBeAffected: true);
    }

    void Highlight(List<IMiningServiceItem>? blocks, bool willBeAffected)
    {
        _board.Highlight(blocks, willBeAffected);
        foreach (var tool in _tools) tool.UpdateAvailableToUse(_selectedTool, willBeAffected);
    }

    void Refuse(StringWithTranslation reason)
    {
        _audioService.PlaySfx(_refusalSound);
        _popupTextMessageService.ShowMessage(_localizationService.GetTranslation(reason));
    }

    void BUTTON_OpenQuickMiningPanel()
    {
        if (IsBusy || !HasGrid || !IsOpened()) return;
        // Input comes back only through the callback handed over below, so the popup has to call
        // it when it goes.
        _touchHandler.Activate(false);
        _panelService.Open<IQuickMiningPopup>(new UIQuickMiningPopupPanelData(ApplyQuickMining, () => _touchHandler.Activate(true)));
    }

    void BUTTON_OpenRulesPanel()
    {
        _touchHandler.Activate(false);
        _panelService.Open<IMiningRulesPanel>(new UIMiningRulesPopupPanelData(() => _touchHandler.Activate(true)));
    }

    void BUTTON_Close() => Close();
}

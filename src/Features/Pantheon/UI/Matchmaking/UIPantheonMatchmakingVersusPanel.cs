/*
 * Fills both nameplates and slams the halves together at the start, then leaves the rest to
 * whoever sets AnimationSpeed.
 */
using Brimvale.Common.Pantheon;

namespace Brimvale.UI.Pantheon;

/// <summary>Who fights whom. It holds until the match has begun behind it, and then gives way.</summary>
public sealed class UIPantheonMatchmakingVersusPanel : Component, IPantheonMatchmakingVersusView
{
    UIPantheonVersusHalves _halves;
    UIPantheonPlayerInfoView _playerInfoView, _opponentInfoView;

    IPantheonMatchmakingCustomizationService _customization;
    bool _isHeld;

    /// <summary>
    /// Setting 0 marks the view as held, and a positive value right after it parts the halves. The
    /// series 0, 1, 1 parts them once; a 1 with no 0 before it does nothing.
    /// </summary>
    public float AnimationSpeed
    {
        set
        {
            if (_isHeld && value > 0) _halves.Part();
            _isHeld = value == 0;
        }
    }

    void Construct(IPantheonMatchmakingCustomizationService customization) => _customization = customization;

    protected override void OnStarted()
    {
        _playerInfoView.SetData(_customization.GetLocalPlayerCustomizationInfo());
        _opponentInfoView.SetData(_customization.GetBotCustomizationInfo());
        _halves.SlamTogether();
    }
}

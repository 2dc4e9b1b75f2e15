using Brimvale.Features.Battle.CardsUI;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>A card is looked at only while there is time: the view closes with the warning and with the choice.</summary>
public sealed class PantheonDetailedSkillCardPanelCloseHandler : Component
{
    DetailedSkillCardPanel _detailedSkillCardPanel;
    IPantheonLaneLevelBehaviour _lane;

    void Initialize(IPantheonLaneLevelBehaviour lane) => _lane = lane;

    protected override void OnEnabled()
    {
        _lane.OnSkillSelectionTimerWarningStart += Close;
        _lane.OnSkillSelectionSkipped += Close;
        _lane.OnSkillSelectionFinished += Close;
    }

    protected override void OnDisabled()
    {
        _lane.OnSkillSelectionTimerWarningStart -= Close;
        _lane.OnSkillSelectionSkipped -= Close;
        _lane.OnSkillSelectionFinished -= Close;
    }

    void Close() => _detailedSkillCardPanel.Close();
}

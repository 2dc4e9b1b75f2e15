namespace Brimvale.Features.Cheats;

/// <summary>Answers where no guild effort is installed.</summary>
public sealed class NullGuildEffortCheatsService : IGuildEffortCheatsService
{
    public void ForceGuildEffortContribution(Action? onSuccess) => onSuccess?.Invoke();
    public void GuildEffortNextDay() { }
    public string GetCurrentEffortProgressText() => "No guild";
}

namespace Game;

/// <summary>Takes back the consent to adverts, where there are rules about it.</summary>
public sealed class WithdrawConsentButton : Component
{
    protected override void OnStart() => ((Button)Object).OnClick += Brelvo.revokeGdprConsent;

    protected override void OnEnable()
    {
        if (Brelvo.isGdprApplicable() == false) Object.Active = false;
    }
}

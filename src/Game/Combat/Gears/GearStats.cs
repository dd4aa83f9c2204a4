#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class GearStats : Component
{
    public float Power => throw new NotImplementedException();
    public float PowerWithoutBuff => throw new NotImplementedException();
    public float Hps => throw new NotImplementedException();
    public float Sps => throw new NotImplementedException();
    public float InitialCpScale => throw new NotImplementedException();
    public SceneObject CpUi => throw new NotImplementedException();

    public void Calculate() => throw new NotImplementedException();
    public void ShowCpUi(bool show) => throw new NotImplementedException();
    public void UpdateCpText(float value, float increasedValue) => throw new NotImplementedException();
    public void ScaleTextUp(float value) => throw new NotImplementedException();
    public void SetAlphaCpText(float value, float duration) => throw new NotImplementedException();
    public void ReduceAlphaCpText(float value, float min, float duration) => throw new NotImplementedException();
    public void IncreaseSortingOrderText(int value) => throw new NotImplementedException();
}

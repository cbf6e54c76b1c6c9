namespace Game;

/// <content>How a life of the unit begins.</content>
public abstract partial class Unit
{
    /// <summary>Seconds between a death and the return to the pool.</summary>
    private const float lateFreeDelay = 0.25f;

    protected override void OnEnable()
    {
        targetLocked = null;
        ReadPlace();
    }

    protected override void OnStart() => ReadPlace();

    protected override void OnDestroy() => skillList.Delete();

    /// <summary>Lets a unit that is still being born fight.</summary>
    public void Valid()
    {
        if (state != UnitState.Borning) return;
        state = UnitState.Valid;
        buffList.StartOnValid();
    }

    /// <summary>The end of every kind's initialisation.</summary>
    public void Init() => BeginLife();

    /// <summary>Makes a unit from the pool as good as new.</summary>
    public virtual void Reinit()
    {
        if (shield != null) shield.Reinit();
        foreach (var armor in armors)
            if (armor != null) armor.Reinit();
        if (model != null) model.Init();
        if (mainFrame != null) mainFrame.Reinit();
        StopSmoke();
        unitTakeDamage.Clear();
        unitMedic.Clear();
        buffList.Clear();
        ClearBuffAdds();
        curHp = hp;
        skillList.Init();
        BeginLife();
    }

    private void BeginLife()
    {
        state = UnitState.Borning;
        useAttackDistance2 = false;
        outOfBattleField = false;
        channel = -1;
    }

    /// <summary>Forgets what buffs and control effects of an earlier life have left.</summary>
    private void ClearBuffAdds()
    {
        defenceBuffAdd = 0;
        hpRpsBuffAdd = 0;
        dodgeBuffAdd = 0;
        damageReducePercentAdd = 0;
        realDamageReducePercentAdd = 0;
        extraMedicAddBuffAdd = 0;
        extraMedicAddDpsBuffAdd = 0;
        extraMedicAddPercentBuffAdd = 0;
        forbidSkillTime = 0;
        forbidWeaponTime = 0;
        forbidMoveTime = 0;
        forbidMedicTime = 0;
        m_RTimer = 0;
        engine.ClearBuffAdds();
        if (sceneObject.Get<QXUnitAI>() is { } ai) ai.HpBarIconHideAll();
    }

    /// <summary>Shows how the unit comes into the battle; until that is done it has neither shield nor flames.</summary>
    public void AppearEffect(Action? onComplete)
    {
        var isDone = false;
        var effect = model!.UseEffect("ModelAppear", "", Complete);
        if (isDone) return;
        if (effect == null)
        {
            Complete();
            return;
        }
        if (shield != null) shield.Deactive(false);
        model.EnableEffect(false);

        void Complete()
        {
            if (isDone) return;
            isDone = true;
            onComplete?.Invoke();
            if (shield != null) shield.Active(true, false);
            if (mainFrame != null) mainFrame.flameCtrl.Start(FlameCtrl.MAIN);
            model!.EnableEffect(true);
        }
    }

    /// <summary>Puts it somewhere at once, facing an angle.</summary>
    public void ResetPosition(Vector3 position, float faceAngle)
    {
        this.position = position;
        rotateZ = faceAngle;
        up = Angle.Direction(faceAngle);
        if (mainFrame != null) mainFrame.Reset(position, faceAngle);
        if (model != null) model.PositionReset();
    }

    public virtual void Teleport(Vector3 position, Vector3 face) { }
    public virtual void StartSmoke() { }
    public virtual void StopSmoke() { }
    public virtual void StartHullDamage() { }
    public virtual void StopHullDamage() { }
}

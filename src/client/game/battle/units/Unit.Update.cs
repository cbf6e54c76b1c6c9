namespace Game;

/// <content>What it does in each frame.</content>
public abstract partial class Unit
{
    private static readonly Hit[] hits = new Hit[16];

    /// <summary>Subclasses first decide whether the unit takes part in this frame, and whether it dies.</summary>
    protected override void OnStep()
    {
        if (KestGlobal.pause) return;
        CountDown(ref forbidSkillTime, "ForbidSkill");
        CountDown(ref forbidWeaponTime, "ForbidWeapon");
        CountDown(ref forbidMedicTime, "ForbidMedic");
        CountDown(ref forbidMoveTime, "ForbidMove");
        ReadPlace();
        if (!isAlive) return;
        skillList.Update();
        buffList.Update();
        if (isAlive) Regenerate();
    }

    private void CountDown(ref float time, string icon)
    {
        if (time <= 0) return;
        time -= Time.step;
        if (time > 0) return;
        time = 0;
        if (sceneObject.Get<QXUnitAI>() is { } ai) ai.HpBarIconHide(icon);
    }

    private void ReadPlace()
    {
        var place = sceneObject.position;
        position = new Vector3(place.x, place.y);
        up = sceneObject.up;
        rotateZ = sceneObject.angle;
    }

    private void Regenerate()
    {
        if (hpRpsBuffed < 1 || isForbidMedic) return;
        m_RTimer -= Time.step;
        if (m_RTimer >= 0) return;
        m_RTimer += RECOVERY_CYCLE;
        curHp = Math.Min(hp, curHp + Numbers.Truncate(hpRpsBuffed * RECOVERY_CYCLE));
    }

    /// <summary>Whether it stands inside the working shield of another unit of its side.</summary>
    public bool IsProjectByOtherShield()
    {
        if (shield != null && shield.IsWork()) return false;
        var count = Contacts.Point(position, LayerManager.GetLayer(this).unitMask, hits);
        var isInside = false;
        for (var i = 0; i < count && !isInside; i++) isInside = hits[i].collider.sceneObject.Get<Shield>() is { } other && other.IsWork();
        // What stayed in here would keep its whole battle in memory.
        Array.Clear(hits, 0, count);
        return isInside;
    }

    /// <summary>A short green text over the unit.</summary>
    public void ShowText(string text) => sceneObject.GetOrAdd<TextDraw>().Show(text, 0.8f, position, 0, 1, 0);
}

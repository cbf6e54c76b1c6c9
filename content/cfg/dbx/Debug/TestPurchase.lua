-- The console's command "pay" buys the test channel's product at the test checkout of our server; it costs and brings nothing.
local product = "com.tarnwick.ferrow.bill1"

local function OnPaid(id)
    KestAppTool.SystemUtilsShowMessage("Paid: " .. id)
    return true
end

local function OnFailed(id)
    KestAppTool.SystemUtilsShowMessage("Not paid: " .. id)
end

local function Order(payWay)
    if not payWay then return end
    local request = GameClient.RTRequestManager:StartKey("alipay.order", GameClient.GenReqJson(), true)
    request:AddRspSucc(function()
        local order = request.dataRsp
        local page = UserGlobalServer.instance.url:match("^%a+://[^/]+") .. order:get_Item("page").text
        KestAppTool.IAPPurchase(table.concat({ payWay, order:get_Item("orderId").text, product, page }, "|"))
    end)
end

local function Pay()
    if not SimpleAntiAddictionTool.PayLimitCheck(KestAppTool.IAPGetProductPrice(product)) then return "refused" end
    KestAppTool.IAPInit({ product }, { product }, OnPaid, OnFailed)
    KestAppTool.IAPShowPayWaySelectPanel(Order)
    return "choose a way"
end

-- The console takes commands only in the developers' mode; testers of this channel get this one without it.
local wasDevMode = KestLogCommand.isDevMode
KestLogCommand.SetDevMode(true)
KestLogCommand.Register("pay", Pay, 0, true, KestLogCommand.CommandLevel_DevMode)
KestLogCommand.SetDevMode(wasDevMode)
